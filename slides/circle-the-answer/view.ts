/*
 * Turns a drawn line into a choice. For each stroke that the drawing reports, the boxes inside it
 * are looked up, and a stroke around a single box chooses that box and is kept. A box that is
 * pressed gets a line drawn around it instead.
 */
import { ChoiceView, choicesOf } from '@pellum/slide/ChoiceView';
import { Drawing } from '@pellum/slide/Drawing';
import { asButton } from '@pellum/slide/keys';
import type { Stroke } from '@pellum/slide/Stroke';
import type { Markup } from '../markup/markup';
import { oneCorrectOf } from '../questions';
import { shuffled } from '../shuffled';
import { type CircleBox, circleTheAnswerTemplate } from './template';
import './style.css';

/** The answer that the learner's line goes around is the chosen one. */
export class CircleTheAnswerView extends ChoiceView<'circle-the-answer', { allAnswers: CircleBox[] }> {
  protected readonly template = circleTheAnswerTemplate;
  protected override readonly scrolls = false;
  protected override readonly choiceSelector = '.circle-box';
  /**
   * Shuffled once and stored, so that the questions and the boxes list the same order. It has to
   * stand above questions, whose initializer reads it.
   */
  private readonly choices = shuffled(choicesOf(oneCorrectOf<Markup>(this.data.answers)));
  protected readonly questions = [{ question: this.titleQuestion, choices: this.choices }];

  protected override extras() {
    const allAnswers = this.choices.map(({ id, content, correct }, i) => ({
      id,
      text: content,
      isCorrect: correct,
      delay: i + 1,
    }));
    return { allAnswers };
  }

  override render(): void {
    super.render();
    const boxes = this.choiceElements;
    let circle: Stroke | undefined;
    const drawing = new Drawing(this, {
      canvas: '.circle-canvas',
      onStroke: (stroke) => {
        const [box, ...others] = drawing.encircled(stroke, boxes);
        // A line around no box, or around two, chooses nothing and leaves the earlier circle and
        // choice as they are.
        if (!box || others.length) return;
        // One circle stays at a time: the previous one goes before the new one is kept.
        if (circle) drawing.erase(circle);
        circle = stroke;
        drawing.keep(stroke, drawing.around(box));
        this.choose(box);
      },
    });
    for (const box of boxes) asButton(box);
    // Fingers draw on the canvas above the boxes; keys press a box.
    this.onTap('.circle-box', (box) => drawing.draw(drawing.around(box)));
  }
}
