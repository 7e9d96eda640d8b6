/*
 * Lays out the free text slide: the question on one side, and on the other a box for the response
 * with a round pencil button, above the slide's foot. The box and its counter are rendered empty
 * and serve as hooks for the view, which fills them after each change.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, markup } from '../markup/markup';
import { slideFootPartial } from '../markup/partials';
import { plainText } from '../text';

/** The text that the learner has written stands in "user-input"; the view puts it there. */
export const freeTextTemplate: SlideMarkupTemplate<'free-text-survey'> = (locals) => {
  const { question, prompt, i18n } = locals;
  // The prompt may hold HTML, which has no place in an attribute, so it is reduced to plain text.
  // A prompt that is missing, or has no text left, gives way to the translated standard label.
  const label = plainText(prompt ?? '') || i18n('free-text.write');
  // The button shows nothing but an icon hidden from screen readers, so this label is its whole
  // name.
  const write = attributes({ class: 'btn-prompt btn btn-solid btn-circular', 'aria-label': label });
  // The view finds its elements by the classes user-input-container, user-input and
  // user-input-count, so these have to be renamed in both places. The counter is set from left to
  // right, which keeps "12 / 120" in order in right-to-left languages too. The attributes follow
  // the button's tag name directly and have to bring their own leading space.
  return markup`
    <div class="content-fill content-fit">
      <div class="row content-lg-fill content-sm-ver content-md-ver">
        <div class="col-lg-6 col-sm-12 content-lg-ver">
          <h1 class="text-lg-right text-md-center text-sm-center fade-in" id="title" tabindex="0">${question?.content}</h1>
        </div>
        <div class="col-lg-6 col-sm-12 content-lg-ver">
          <div class="user-input-container slide-up delay-1">
            <div class="user-input text-md"></div>
            <span class="user-input-count" dir="ltr"></span>
            <button${write}><span class="icon icon-pencil" aria-hidden="true"></span></button>
          </div>
        </div>
      </div>
    </div>
    ${slideFootPartial(locals)}`;
};
