import { i18n } from '@pellum/phrases/PlayerI18n';
import { GameView } from '@pellum/slide/GameView';
import { noteWhere, placeAmong } from '@pellum/slide/words';
import type { Markup } from '../markup/markup';
import { shuffled } from '../shuffled';
import { listOf } from '../utilities';
import { elevatorDescriptionTemplate, elevatorItemTemplate, gameElevatorTemplate } from './template';
import './style.css';

const pointsPerStatement = 400;
const mostStatements = 4;
/** How long the lift stands at a floor. */
const floorTime = 1200;

const textsOf = (texts: Markup[] | undefined) => listOf(texts).filter(Boolean);

/** A picture goes up and down past statements, like a lift. A true one counts when the picture stands beside it. */
export class GameElevatorView extends GameView<'game-elevator'> {
  protected readonly template = gameElevatorTemplate;
  /** A picture of which nothing is true asks nothing. */
  private readonly images = listOf(this.data.images).filter(({ correct }) => textsOf(correct).length);
  private coming = this.images;
  private offered: Markup[] = [];
  private floor = 0;
  private isReading = false;
  private readonly lift = this.timer();

  override render(): void {
    super.render();
    this.onTap('.btn-attribute:not(.selected)', (statement) => this.choose(statement));
    this.onTap('.btn-continue', () => {
      this.read(false);
      this.showNext();
    });
  }

  protected begin(): void {
    this.coming = shuffled(this.images);
    this.read(false);
    this.showNext();
  }

  /** Reading costs no time, whatever else makes the learner wait. */
  private read(isReading: boolean): void {
    this.isReading = isReading;
    this.clock.pause(isReading);
  }

  override rest(isResting: boolean): void {
    super.rest(isResting);
    if (this.isReading) this.clock.pause();
  }

  private statementsOf(item: (typeof this.images)[number]) {
    const correct = textsOf(item.correct).slice(0, mostStatements);
    const others = this.data.combine === false ? [] : this.images.flatMap((other) => textsOf(other.correct));
    const wrong = new Set([...textsOf(item.incorrect), ...shuffled(others)]);
    for (const statement of textsOf(item.correct)) wrong.delete(statement);
    // At least one wrong statement is shown: if need be, a true one makes room for it.
    const room = wrong.size && correct.length === mostStatements ? mostStatements - 1 : correct.length;
    const kept = shuffled(correct).slice(0, room);
    return { correct: kept, all: shuffled([...kept, ...[...wrong].slice(0, mostStatements - room)]) };
  }

  private showNext(): void {
    const [item] = this.coming;
    if (!item) {
      this.end();
      return;
    }
    const { title, image } = item;
    const statements = this.statementsOf(item);
    this.offered = statements.all;
    this.deal('.game-box', elevatorItemTemplate({ title, image, ...statements }));
    for (const [i, statement] of this.statements.entries()) noteWhere(statement, placeAmong(i, this.statements));
    this.floor = 0;
    this.stop(0);
  }

  private get statements(): HTMLElement[] {
    return [...this.element.querySelectorAll<HTMLElement>('.btn-attribute')];
  }

  /** The lift stands at a floor, and goes on after a while: up to the last one, and down again. */
  private stop(step: number): void {
    const { statements } = this;
    const top = statements.length - 1;
    if (top < 0) return;
    const way = this.floor + step < 0 || this.floor + step > top ? -step : step;
    // While the learner is elsewhere, it waits.
    if (this.takesInput || !step) this.floor = Math.max(0, Math.min(top, this.floor + way));
    for (const [i, statement] of statements.entries()) {
      const isHere = i === this.floor;
      const isComing = isHere && !statement.matches('.aligned');
      statement.classList.toggle('aligned', isHere);
      statement.setAttribute('aria-current', String(isHere));
      // Learners who can't see the lift wait for it with the focus on a statement.
      if (isComing && statement === document.activeElement && this.takesInput) this.say(i18n('game.go'));
    }
    this.moveTo(statements[this.floor] as HTMLElement);
    this.lift.set(floorTime, () => this.stop(way || 1));
  }

  /** Floors with more text may be higher. */
  private moveTo({ offsetTop, offsetHeight }: HTMLElement): void {
    const way = offsetTop - (this.statements[0]?.offsetTop ?? 0);
    const lift = this.find('.game-image-container');
    lift?.style.setProperty('--way', `${way}px`);
    lift?.style.setProperty('--height', `${offsetHeight}px`);
  }

  private choose(statement: HTMLElement): void {
    if (!statement.classList.contains('aligned')) {
      statement.classList.remove('too-early');
      // The shake begins anew at each try.
      void statement.offsetWidth;
      statement.classList.add('too-early');
      this.say(placeAmong(this.floor, this.statements));
      return;
    }
    statement.classList.add('selected');
    const isRight = 'isCorrect' in statement.dataset;
    const question = { type: 'image', category: this.data.title, content: this.coming[0]?.title };
    this.note(question, { content: this.offered[Number(statement.dataset.index)], correct: isRight });
    this.judge(statement, isRight, pointsPerStatement);
    if (this.find('.btn-attribute[data-is-correct]:not(.selected)')) return;
    this.lift.cancel();
    this.goOn(true, () => this.describe());
  }

  protected override end(): void {
    this.lift.cancel();
    super.end();
  }

  private describe(): void {
    const { image, description = '' } = this.coming.shift() ?? {};
    // Rich text has paragraphs of its own.
    const paragraphs = description.includes('<') ? [description] : description.split(/\n+/);
    const filled = paragraphs.filter((text) => text.trim()) as Markup[];
    if (!filled.length) {
      this.showNext();
      return;
    }
    this.read(true);
    this.deal('.game-box', elevatorDescriptionTemplate({ image, paragraphs: filled, i18n }));
  }
}
