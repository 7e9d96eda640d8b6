/*
 * Shows one picture and decides what a tap on it does. Two fields worked out from the data set the
 * course: with `goesOnAnywhere` a tap leads to the next slide, otherwise `press` shows the caption
 * or enlarges the picture. The class `caption-true` on the slide's element is the memory of
 * whether the caption is showing. The slide is satisfied as soon as there is nothing left to
 * uncover.
 */
import { enlarge } from '@pellum/slide/enlargePictures';
import { asButton } from '@pellum/slide/keys';
import { glide } from '@pellum/slide/motion';
import { whenSettled } from '@pellum/slide/pictures';
import { SlideView } from '@pellum/slide/SlideView';
import { wordsOf } from '@pellum/slide/words';
import { lookOf } from '../look';
import { escaped } from '../markup/markup';
import { plainText } from '../text';
import { type CaptionBox, imageTemplate } from './template';
import './style.css';

/** One picture. A tap shows its caption; where there is none, or it shows already, the picture on the whole screen. */
export class ImageView extends SlideView<'image', CaptionBox> {
  protected readonly template = imageTemplate;
  private readonly hasCaption = Boolean(this.data.caption?.title || this.data.caption?.content);
  /**
   * Reads `hasCaption`, so it has to stay below it.
   */
  private readonly goesOnAnywhere = this.data.tapAnywhere === true && !this.hasCaption;

  protected override extras() {
    const { ground } = lookOf(this.options.lessonConfiguration);
    // The phrase is escaped because it takes the place of `doneText`, which goes into the markup.
    const doneText = this.goesOnAnywhere ? escaped(this.i18n('image.tap-to-continue')) : this.data.doneText;
    return { hasCaption: this.hasCaption, backgroundColor: ground, doneText };
  }

  override render(): void {
    super.render();
    const picture = this.find('.img') as HTMLImageElement;
    whenSettled(picture, () => this.element.classList.add('loaded-true'));
    if (this.goesOnAnywhere) {
      // A narration that has to be heard holds the slide; the button in the foot leads on by itself.
      this.onTap('*', (place) => {
        if (!this.element.matches('.state-narration') && !place.closest('.slide-footer')) this.next();
      });
      // Leaves before the picture becomes a button, or one tap would both enlarge it and go on.
      return;
    }
    // The picture is named after the caption's title, or the prompt where there is no title.
    asButton(picture).setAttribute('aria-label', plainText(this.data.caption?.title || this.data.prompt || ''));
    this.onSingleTap('.img', () => this.press(picture));
  }

  /**
   * Without a caption the slide is done on sight, and with `autofocus` `showCaption` completes it.
   * In the remaining case it waits for the first tap.
   */
  override show(): void {
    if (!this.hasCaption) this.satisfy();
    else if (this.data.autofocus) this.showCaption();
    super.show();
  }

  /**
   * With a caption the first tap shows it and the second enlarges the picture; without one the
   * first tap already enlarges.
   */
  private press(picture: HTMLImageElement): void {
    if (this.hasCaption && !this.element.classList.contains('caption-true')) {
      glide([picture], () => this.showCaption(), { resizes: true });
      this.say(wordsOf(this.find('.caption') as HTMLElement));
    } else enlarge(picture.src, this.element);
  }

  private showCaption(): void {
    this.element.classList.add('caption-true');
    // Fitting comes after the class, since the caption takes up room only once it is shown.
    this.fit();
    this.satisfy();
  }
}
