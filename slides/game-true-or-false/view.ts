/*
 * Runs a round in which statements are judged one at a time by swipe, tap or arrow key. At the
 * start a shuffled queue is filled, and its head is the statement on screen. All three kinds of
 * input end in answer, which takes the head off, notes and judges it, and hands showNext over as
 * the next step. That draws the new head, or ends the game once the queue is empty.
 */
import { GameView } from '@pellum/slide/GameView';
import { lift } from '@pellum/slide/motion';
import { markup } from '../markup/markup';
import type { SlideDataOf } from '../records';
import { shuffled } from '../shuffled';
import { plainText } from '../text';
import { wholeOf } from '../utilities';
import { gameTrueOrFalseTemplate } from './template';
import './style.css';

const pointsPerStatement = 1000;
/** How far a statement has to be swiped. */
const farEnough = 56;

/** Statements on cards, swiped one after the other to the side where they belong. */
export class GameTrueOrFalseView extends GameView<'game-true-or-false'> {
  protected readonly template = gameTrueOrFalseTemplate;
  private coming: NonNullable<SlideDataOf<'game-true-or-false'>['statements']> = [];

  /**
   * Looked up anew at each use, because showNext swaps the element and a kept reference would
   * point to a card that has left the page.
   */
  private get card(): HTMLElement {
    return this.find('.game-statement') as HTMLElement;
  }

  override render(): void {
    super.render();
    this.onDrag('.game-statement-container', {
      along: 'x',
      onStart: () => lift(this.card),
      onMove: ({ dx }) => {
        this.card.style.setProperty('--away', String(dx));
        // Short of 56 neither side lights up: a dx of 40 gives undefined, 60 marks the true side
        // and -60 the false one.
        this.markSide(Math.abs(dx) < farEnough ? undefined : dx > 0);
      },
      onEnd: ({ dx }, isCancelled) => {
        this.card.classList.remove('dragging');
        this.markSide();
        // A cancelled or short swipe takes back the offset from onMove and leaves the statement
        // unanswered.
        if (isCancelled || Math.abs(dx) < farEnough) this.card.style.removeProperty('--away');
        else this.answer(dx > 0);
      },
    });
    this.onTap('.game-false, .game-true', (side) => this.answer(side.matches('.game-true')));
    this.onEvent('keydown', '.content-playing', (_, { key }) => {
      if (this.takesInput && (key === 'ArrowLeft' || key === 'ArrowRight')) this.answer(key === 'ArrowRight');
    });
  }

  /**
   * Undefined equals neither true nor false, so a call without an argument clears both sides.
   */
  private markSide(isTrue?: boolean): void {
    this.find('.game-true')?.classList.toggle('active', isTrue === true);
    this.find('.game-false')?.classList.toggle('active', isTrue === false);
  }

  protected begin(): void {
    this.coming = shuffled(wholeOf(this.data.statements, 'text'));
    this.showNext();
  }

  private showNext(): void {
    const [statement] = this.coming;
    if (!statement) {
      this.end();
      return;
    }
    for (const part of this.element.querySelectorAll('.judged-right, .judged-wrong')) {
      part.classList.remove('judged-right', 'judged-wrong');
    }
    // A new card comes in; the old one doesn't fly back.
    const card = this.card.cloneNode() as HTMLElement;
    // The clone copies the inline style along with the --away of the old card, 400 or -400 after
    // an answer.
    card.removeAttribute('style');
    card.className = 'game-statement content-fit fit-box block-lg scale-up';
    this.card.replaceWith(card);
    // The statement on screen is still in the queue here, so a length of 1 means that none
    // follows.
    this.element.classList.toggle('is-last', this.coming.length === 1);
    this.draw(card, statement.text ?? markup``);
    this.say(plainText(statement.text ?? ''));
  }

  private answer(isTrue: boolean): void {
    const statement = this.coming.shift();
    if (!statement) return;
    // A statement without the flag counts as false, so answering false to it is right.
    const isRight = Boolean(statement.true) === isTrue;
    this.note({ type: 'text', content: statement.text }, { content: isTrue, correct: isRight });
    this.judge(this.find(isTrue ? '.game-true' : '.game-false'), isRight, pointsPerStatement);
    this.card.style.setProperty('--away', String(isTrue ? 400 : -400));
    this.card.classList.add('hidden');
    this.goOn(isRight, () => this.showNext());
  }
}
