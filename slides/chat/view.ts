import { ChoiceView, choicesOf } from '@pellum/slide/ChoiceView';
import { glide } from '@pellum/slide/motion';
import type { Markup } from '../markup/markup';
import { oneCorrectOf } from '../questions';
import { shuffled } from '../shuffled';
import { plainText } from '../text';
import { type ChatReply, chatTemplate } from './template';
import './style.css';

/** The other one needs a moment to write. */
const typingTime = 1400;

/** Whose message has been read needs no writing again: when the learner comes back, or an author changes a word. */
const written = new Set<string>();

export class ChatView extends ChoiceView<'chat', { allAnswers: ChatReply[] }> {
  protected readonly template = chatTemplate;
  private readonly typing = this.timer();
  private readonly choices = shuffled(choicesOf(oneCorrectOf<Markup>(this.data.answers)));
  protected readonly questions = [
    { question: { type: 'text', content: this.data.message?.content }, choices: this.choices },
  ];

  protected override extras() {
    return {
      allAnswers: this.choices.map(({ id, content, correct }, i) => ({
        id,
        text: content,
        isCorrect: correct,
        delay: i + 1,
      })),
    };
  }

  protected override ask(): void {
    const isWritten = !this.data.message?.content || written.has(this.id);
    this.typing.set(isWritten ? 0 : typingTime, () => {
      written.add(this.id);
      glide([...this.element.querySelectorAll<HTMLElement>('h2, h4, .message--question')], () => {
        this.element.classList.add('show-msg-true');
        // What has come may reach out of sight.
        this.fit();
      });
      this.say(plainText(this.data.message?.content ?? ''));
    });
  }
}
