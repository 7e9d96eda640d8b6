import { ChoiceView, choicesOf } from '@pellum/slide/ChoiceView';
import { shuffled } from '@pellum/slide/QuestionView';
import type { Markup } from '../markup/markup';
import { oneCorrectOf } from '../questions';
import { type ChatReply, chatTemplate } from './template';
import './style.css';

/** The other one needs a moment to write. */
const typingTime = 1400;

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
    this.typing.set(this.data.message?.content ? typingTime : 0, () => this.element.classList.add('show-msg-true'));
  }
}
