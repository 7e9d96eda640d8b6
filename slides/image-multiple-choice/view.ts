/*
 * Shows one question whose choices are pictures. The stored answers become choices once, when the
 * view is made, and both the question and the template's tiles are taken from that one list, so
 * their ids agree.
 */
import { ChoiceView, choicesOf } from '@pellum/slide/ChoiceView';
import type { Markup } from '../markup/markup';
import { listOf } from '../utilities';
import { imageMultipleChoiceTemplate, type PictureAnswer } from './template';
import './style.css';

export class ImageMultipleChoiceView extends ChoiceView<'image-multiple-choice', { tappies: PictureAnswer[] }> {
  protected readonly template = imageMultipleChoiceTemplate;
  /**
   * The picture moves from `image` to `content`. This field has to stay above `questions`, because
   * initialisers run in order and that one reads it.
   */
  private readonly choices = choicesOf(
    listOf(this.data.answers).map(({ image, ...answer }) => ({ ...answer, content: image as Markup })),
  );
  protected readonly questions = [{ question: this.titleQuestion, choices: this.choices }];

  /**
   * Here `content` goes back to the name `image`, which the tile template reads.
   */
  protected override extras() {
    return { tappies: this.choices.map(({ id, content, correct }) => ({ id, image: content, correct })) };
  }

  /**
   * The inner frame serves as the box, or the tile itself where it has no frame.
   */
  protected override boxOf(tile: HTMLElement) {
    return tile.querySelector<HTMLElement>('.tappy-content') ?? tile;
  }
}
