import { starsOf } from '@slides/lesson';
import type { GameExtras } from '@slides/markup/game';
import { each, type Markup, markup } from '@slides/markup/markup';
import { image } from '@slides/markup/media';
import type { AnswerDetail, QuestionAnswer } from '@slides/questions';
import type { SlideTypeId } from '@slides/records';
import { outroTime } from '../framework/View';
import { picturesOf } from '../lesson/AssetPreloader';
import { i18n } from '../phrases/PlayerI18n';
import { sound } from '../sound/sound';
import { animateFrames } from './motion';
import { type Phase, TimedView } from './TimedView';
import { verdictText } from './verdict';
import './game.css';

/** In the last milliseconds the game shows that time is short. */
const hurryTime = 5000;
const outcomeTime = { right: 500, wrong: 1000 };

/**
 * A game: it says what it is about, is played for points, shows how it went, and can be played again. It is over when
 * the time is, or when the type calls `end()`.
 */
export abstract class GameView<Id extends SlideTypeId> extends TimedView<Id, GameExtras> {
  private total = 0;
  private answers: AnswerDetail[] = [];
  private isPlaying = false;
  /** There was nothing to deal: the game ends as it begins. */
  private isOver = false;
  private isShowingOutcome = false;
  private readonly outcome = this.timer();
  private readonly tally = this.timer();

  /** Deals the first round. It is there to be looked at before the time runs. */
  protected abstract begin(): void;

  protected override extras(): GameExtras {
    return { hasTimeLimit: Boolean(this.limit), hasStars: Boolean(this.options.hasStars) && this.stars > 0 };
  }

  /** What the slide is worth. */
  private get stars(): number {
    return starsOf(this.data.challenge_configuration);
  }

  /** From one star at the lower threshold to all of them at the upper one. */
  private get starsEarned(): number {
    const { min = 0, max = 0 } = this.data.game?.stars ?? {};
    const { total, stars } = this;
    if (!total || !stars || total < min) return 0;
    if (total >= max) return stars;
    return Math.max(1, Math.floor((stars * (total - min)) / (max - min)));
  }

  override get takesInput(): boolean {
    return super.takesInput && !this.isShowingOutcome;
  }

  override render(): void {
    super.render();
    this.element.classList.add('game-slide');
    // Those of later rounds have to be there too when the time begins to run.
    const pictures = each(picturesOf(this.data), (address) => image(address));
    this.element.insertAdjacentHTML('beforeend', markup`<div class="hidden">${pictures}</div>`);
    this.lookAfterParts();
    this.find('.game-box')?.classList.add('content-fit');
    this.onTap('.play-game', () => this.start());
    this.onTap('.goto-next', () => this.next());
  }

  override show(): void {
    this.enter('game-intro');
    super.show();
  }

  /** Intro, game and outro lie over one another: only what is on screen can be scrolled. */
  protected override enter(phase: Phase): void {
    super.enter(phase);
    const isPlayed = phase === 'game-count-down' || phase === 'game-playing';
    this.find('.content-intro')?.toggleAttribute('inert', phase !== 'game-intro');
    this.find('.content-playing')?.toggleAttribute('inert', !isPlayed);
    this.fit();
  }

  private start(): void {
    this.total = 0;
    this.answers = [];
    this.isOver = false;
    this.showTotal();
    this.begin();
    if (this.limit) {
      this.showTime(this.limit);
      sound.play('system:ready');
      this.countDown(() => this.play());
      this.find('.content-playing')?.focus({ preventScroll: true });
    } else this.play();
  }

  private play(): void {
    sound.play('system:go');
    this.beginAnew();
    this.isPlaying = true;
    this.enter('game-playing');
    if (this.limit) this.clock.start(this.limit, () => this.end());
    this.focusOn('.content-playing');
    if (this.isOver) this.end();
  }

  /** Keys go on in what has just come. */
  protected focusOn(part: string): void {
    const pressable = ':is(button, [tabindex="0"])';
    this.find(`${part}${pressable}, ${part} ${pressable}`)?.focus({ preventScroll: true });
  }

  /** Draws a round, or a part of it. */
  protected deal(part: string, round: Markup): void {
    const place = this.find(part);
    const hasFocus = place?.contains(document.activeElement);
    if (place) this.draw(place, round);
    if (!hasFocus) return;
    // What comes next may have nothing to press: the keys stay in the game.
    this.find('.content-playing')?.focus({ preventScroll: true });
    this.focusOn(part);
  }

  protected addPoints(points: number): void {
    this.total += points;
    this.showTotal();
    this.flash('.game-tally', `+${points}`);
  }

  protected addTime(seconds: number): void {
    if (!this.limit) return;
    this.clock.addTime(seconds * 1000);
    this.flash('.game-bonus-time', i18n('game.bonus-time', { bonus_time: seconds }));
  }

  private showTotal(): void {
    this.find('.game-score')?.replaceChildren(String(this.total));
  }

  /** Shows a text with its animation, and says it. A new element starts the animation again. */
  private flash(place: string, text: string): void {
    this.say(text);
    const element = document.createElement('span');
    element.textContent = text;
    this.find(place)?.replaceChildren(element);
  }

  /** Shows and sounds whether it was right, and gives its points. */
  protected judge(element: HTMLElement | null, isRight: boolean, points = 0): void {
    element?.classList.remove('judged-right', 'judged-wrong');
    // The shake begins anew at each try.
    void element?.offsetWidth;
    element?.classList.add(isRight ? 'judged-right' : 'judged-wrong');
    this.say(verdictText(isRight));
    sound.play(isRight ? 'system:correct' : 'system:incorrect');
    if (isRight && points) this.addPoints(points);
  }

  /** The results tell what was asked and answered, beside the points. */
  protected note(question: AnswerDetail['question'], given: Omit<QuestionAnswer, 'type'>): void {
    const { id, content, correct } = given;
    this.answers.push({ question, answer: { id, content, correct } });
  }

  /** Leaves time to see the outcome before the game goes on. Meanwhile, taps count for nothing. */
  protected goOn(wasRight: boolean, step: () => void): void {
    this.isShowingOutcome = true;
    this.outcome.set(wasRight ? outcomeTime.right : outcomeTime.wrong, () => {
      this.isShowingOutcome = false;
      step();
    });
  }

  protected override showTime(timeLeft: number): void {
    super.showTime(timeLeft);
    this.element.classList.toggle('game-hurry', this.isPlaying && timeLeft > 0 && timeLeft <= hurryTime);
  }

  protected end(): void {
    this.isOver = true;
    if (!this.isPlaying) return;
    this.isPlaying = false;
    this.isShowingOutcome = false;
    this.outcome.cancel();
    this.clock.stop();
    this.element.classList.remove('game-hurry');
    const { total, starsEarned, answers: answerDetails } = this;
    const best = Math.max(total, Number(this.options.remembered) || 0);
    this.remember(best);
    this.enter('game-outro');
    this.finish({ game: this.options.type, score: { total }, nb_stars_earned: starsEarned, answerDetails });
    this.showResult(best);
  }

  private showResult(best: number): void {
    const { total, starsEarned, stars } = this;
    // In the place of whatever stands there: a browser that translates the page puts an element of its own around texts.
    const write = (selector: string, value: number) => this.find(selector)?.firstChild?.replaceWith(String(value));
    write('.game-record', best);
    write('.game-stars', starsEarned);
    this.find('.stars-total')?.replaceChildren(`/${stars}`);
    // Meanwhile the points are counted.
    this.restOutro(true);
    this.find('.content-outro')?.focus({ preventScroll: true });
    sound.play(starsEarned ? 'system:achievement' : 'system:tally-score');
    const counting = animateFrames((progress) => write('.game-total', Math.round(total * progress)), outroTime);
    this.gone.addEventListener('abort', () => counting.cancel());
    this.tally.set(outroTime, () => {
      this.restOutro(false);
      this.focusOn('.content-outro .slide-footer');
      this.say(`${i18n('game.your-score')}: ${total}`);
      this.say(`${i18n('game.your-best')}: ${best}`);
      if (this.extras().hasStars) this.say(`${i18n('game.your-stars')}: ${starsEarned} / ${stars}`);
    });
  }

  private restOutro(isResting: boolean): void {
    this.element.classList.toggle('disable-goto-next', isResting);
    for (const part of this.find('.content-outro')?.children ?? []) part.toggleAttribute('inert', isResting);
  }
}
