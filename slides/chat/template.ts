/*
 * Builds the chat's markup: an optional heading, the message with its sender, the responder's
 * name, then the replies. The optional parts are guarded by their values, so a missing one adds no
 * element. The view picks out the headings and the message by tag and class to reveal them, and
 * the replies carry the ids of its choices.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, escaped, type Markup, markup } from '../markup/markup';
import { questionHeadPartial, slideFootPartial } from '../markup/partials';

export interface ChatReply {
  id: string;
  text?: Markup;
  isCorrect?: boolean;
  /** The step at which the reply enters. */
  delay: number;
}

/**
 * Stands before the text in the message bubble and is hidden from screen readers; its dots get
 * delay-1 to delay-3. It depends on no slide data, so one constant serves every render.
 */
const typing = markup`
  <div class="chat-msg-elli" aria-hidden="true">
    ${[1, 2, 3].map((step) => markup`<span class="bullet delay-${escaped(step)}">•</span>`)}
  </div>`;

/**
 * role and tabindex let a div be reached and announced as a button. A right reply with delay 2
 * gets the classes delay-2 and correct.
 */
const reply = ({ id, text, isCorrect, delay }: ChatReply) => markup`
  <div${attributes({
    class: [
      'message message--answer chat-msg quote quote-lt pull-right text-right selectable',
      `delay-${delay}`,
      isCorrect ? 'correct' : 'incorrect',
    ],
    'data-id': id,
    role: 'button',
    tabindex: 0,
  })}><div class="quote-content">${text}</div></div>`;

export const chatTemplate: SlideMarkupTemplate<'chat', { allAnswers: ChatReply[] }> = (locals) => {
  // The sender's line sits inside the check for content, so a sender without a message is not
  // shown, while a responder still is.
  const { title, message, allAnswers } = locals;
  return markup`
    ${questionHeadPartial(locals)}
    <div class="content-fill">
      <div class="block-v-md content-ver text-md content-fit">
        ${title && markup`<h2 class="fade-in" id="title" tabindex="0">${title}</h2>`}
        <div class="row">
          ${
            message?.content &&
            markup`
              <div class="col-lg-10 col-sm-12">
                ${message.sender && markup`<h4 class="fade-in block-v-sm">${message.sender}</h4>`}
                <div class="message message--question chat-msg quote quote-dk pull-left">
                  <div class="quote-content">
                    ${typing}
                    <div class="chat-msg-text">${message.content}</div>
                  </div>
                </div>
              </div>`
          }
          ${
            message?.responder &&
            markup`
              <div class="col-sm-12 block-v-sm text-right chat-responder delay-4"><h4>${message.responder}</h4></div>`
          }
          <div class="col-md-10 col-md-offset-2 col-sm-12">${each(allAnswers, reply)}</div>
        </div>
      </div>
    </div>
    ${slideFootPartial(locals)}`;
};
