/*
 * Runs a picture with waypoints in two modes. On a guided slide the buttons go through `step` and
 * `turn` to `goTo`, which zooms, presents the point and updates the buttons. Otherwise the base
 * class reports through `onOpen` and `onClose` which marker was opened or closed. `current`,
 * `hasSeenAll` and `isWaiting` matter only in guided mode.
 */
import { glide } from '@pellum/slide/motion';
import { RegionsView } from '@pellum/slide/RegionsView';
import { wordsOf } from '@pellum/slide/words';
import { centreOf, zoomTo } from '../regions';
import { imageWaypointsTemplate, type WaypointCentres } from './template';
import './style.css';

/** Points of a picture: the learner goes from one to the next, or looks at them as they like. */
export class ImageWaypointsView extends RegionsView<'image-waypoints', WaypointCentres> {
  protected readonly template = imageWaypointsTemplate;
  private readonly isGuided = this.data.guided === true;
  private current = 0;
  private hasSeenAll = false;
  /** The first point's recording waits until the slide's own has been heard. */
  private isWaiting = Boolean(this.data.narration?.audio_file);

  protected override extras() {
    return { waypoints: this.waypoints.map((waypoint) => ({ ...waypoint, center: centreOf(waypoint.region) })) };
  }

  override render(): void {
    super.render();
    this.element.classList.add(`guided-${this.isGuided}`);
    if (!this.isGuided) return;
    this.onTap('.prev-wp', () => this.step(-1));
    this.onTap('.next-wp', () => this.step(1));
    this.goTo(0);
  }

  /**
   * The index is clamped: with four points, 4 stays at 3 and -1 at 0. With no points `last` is -1
   * and so is `current`, which leaves the region undefined and counts as both ends.
   */
  private goTo(index: number): void {
    const last = this.waypoints.length - 1;
    this.current = Math.min(last, Math.max(0, index));
    this.picture.style.transform = zoomTo(this.waypoints[this.current]?.region);
    this.present(this.current, this.isWaiting);
    const ends = { prev: this.current <= 0, next: this.current >= last };
    for (const [way, isEnd] of Object.entries(ends)) {
      this.element.classList.toggle(`${way}-disabled`, isEnd);
      this.find(`.${way}-wp`)?.setAttribute('aria-disabled', String(isEnd));
    }
    // Once the last point has been reached this stays true, so going back does not take the
    // completion away. A single point completes the slide at once.
    this.hasSeenAll ||= ends.next;
    this.satisfy(this.hasSeenAll);
  }

  /**
   * Turning by 0 stays on the point but clears the wait and presents it again. If the learner has
   * already moved on, nothing happens.
   */
  override onNarrationComplete(): void {
    super.onNarrationComplete();
    if (this.isGuided && this.isWaiting) this.turn(0);
  }

  /**
   * Only a learner's own step passes its caption to `say`; the first point and the end of the
   * narration do not come through here.
   */
  private step(way: -1 | 1): void {
    this.turn(way);
    this.say(wordsOf(this.find('.caption') as HTMLElement));
  }

  private turn(steps: number): void {
    // Has to be cleared before `goTo` runs, which hands the flag on to `present`.
    this.isWaiting = false;
    this.makeRoom(() => this.goTo(this.current + steps));
  }

  /** A long caption takes room from the picture. */
  private makeRoom(show: () => void): void {
    glide([this.find('.image-container') as HTMLElement], show, { resizes: true });
  }

  protected override onOpen(index: number): void {
    this.tiles[index]?.classList.add('open');
    this.makeRoom(() => this.present(index));
  }

  protected override onClose(index: number): void {
    this.tiles[index]?.classList.remove('open');
  }
}
