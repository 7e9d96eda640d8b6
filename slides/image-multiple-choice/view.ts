import { ChoiceView, toChoice } from '@pellum/slide/ChoiceView';
import type { Markup } from '../markup/markup';
import { imageMultipleChoiceTemplate, type PictureAnswer } from './template';
import './style.css';

export class ImageMultipleChoiceView extends ChoiceView<'image-multiple-choice', { tappies: PictureAnswer[] }> {
  protected readonly template = imageMultipleChoiceTemplate;
  private readonly choices = (this.data.answers ?? []).map(({ image, ...answer }, i) =>
    toChoice({ ...answer, content: image as Markup }, i),
  );
  protected readonly questions = [
    { question: { type: this.data.titleType ?? 'text', content: this.data.title }, choices: this.choices },
  ];

  protected override get selectable(): number {
    return this.data.selectable || 1;
  }

  protected override extras() {
    return { tappies: this.choices.map(({ id, content, correct }) => ({ id, image: content, correct })) };
  }

  protected override toggle(element: HTMLElement): void {
    if (this.data.reject && !this.choiceOf(element)?.correct) this.refuse(element);
    else super.toggle(element);
  }

  private refuse(element: HTMLElement): void {
    element.classList.remove('show-incorrect');
    // The shake begins anew at each tap.
    void element.offsetWidth;
    element.classList.add('show-incorrect');
  }
}
