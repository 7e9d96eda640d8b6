/*
 * Shows the texts and pictures as a reading slide, and passes its element to enlargePictures after
 * the markup is rendered.
 */
import { enlargePictures } from '@pellum/slide/enlargePictures';
import { ReadingView } from '@pellum/slide/ReadingView';
import { textAndImagesTemplate } from './template';
import './style.css';

export class TextAndImagesView extends ReadingView<'text-and-images'> {
  protected readonly template = textAndImagesTemplate;

  override render(): void {
    super.render();
    enlargePictures(this.element);
  }
}
