/*
 * Runs the word game. At the start the images are shuffled, and each round takes one from the end
 * of the list, gathers wrong words from the other titles and deals the markup. A tap is noted and
 * judged, then the next round is handed on as what follows, whether the answer was right or wrong.
 * When no image is left, the game ends.
 */
import { GameView } from '@pellum/slide/GameView';
import { verdictText } from '@pellum/slide/verdict';
import { wordsOf } from '@pellum/slide/words';
import { looksSame } from '../pairs';
import { shuffled } from '../shuffled';
import { wholeOf } from '../utilities';
import { gameImageWordMatchTemplate, wordMatchRoundTemplate } from './template';
import './style.css';

const pointsPerWord = 500;
/**
 * Counts the right word, so at most three wrong ones join it.
 */
const wordsOffered = 4;

const halfOf = ({ image, imageType }: { image?: string; imageType?: string }) => ({ content: image, type: imageType });

/** One picture after the other, each with a few words of which one names it. */
export class GameImageWordMatchView extends GameView<'game-image-word-match'> {
  protected readonly template = gameImageWordMatchTemplate;
  private readonly images = wholeOf(this.data.images, 'image', 'title');
  private coming = this.images;
  /**
   * The tap handler needs the image after it has left the list, so it is kept here.
   */
  private shown = this.images[0];

  override render(): void {
    super.render();
    this.onTap('.btn-word', (button) => {
      const isRight = 'isCorrect' in button.dataset;
      const question = { type: 'image', category: this.data.title, content: this.shown?.image };
      this.note(question, { content: button.dataset.answer, correct: isRight });
      this.judge(button, isRight, pointsPerWord);
      // After a wrong tap the right word is marked and spoken, so the learner gets to know it.
      const right = !isRight && this.find('.btn-word[data-is-correct]');
      if (right) {
        right.classList.add('judged-right');
        this.say(`${wordsOf(right)}: ${verdictText(true)}`);
      }
      this.goOn(isRight, () => this.showNext());
    });
  }

  protected begin(): void {
    this.coming = shuffled(this.images);
    this.showNext();
  }

  private showNext(): void {
    const image = this.coming.pop();
    this.shown = image;
    if (!image) {
      this.end();
      return;
    }
    // Where a picture comes twice, its other word is no wrong one.
    const isSame = (other: typeof image) => other === image || looksSame(halfOf(other), halfOf(image));
    const own = this.images.filter(isSame).map(({ title }) => title);
    // Leaves out titles that look like a right word or like one met earlier in the list, so no
    // word is offered twice. With the titles Mug, Lamp, Lamp and Plant and the mug shown, Lamp and
    // Plant remain.
    const others = this.images.flatMap(({ title }, i) => {
      const before = [...own, ...this.images.slice(0, i).map((other) => other.title)];
      return before.some((word) => looksSame({ content: word }, { content: title })) ? [] : title;
    });
    const words = shuffled([image.title, ...shuffled(others).slice(0, wordsOffered - 1)]);
    this.deal('.game-box', wordMatchRoundTemplate({ ...this.locals, image, words }));
    // Comes after the deal, because the words are read from the new markup.
    this.say(wordsOf(this.find('.match-image') as HTMLElement));
  }
}
