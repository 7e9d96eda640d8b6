import type { SlideViewReport } from '@slides/messages';
import { publish } from '../host';
import type { SlideView } from '../slide/SlideView';

/** A stretch of time on screen; open while it has no end. */
interface TrackingSegment {
  start: number;
  end: number | null;
}

/** Measures how long each slide is seen: without the time that the app spends in the background. */
export class ViewTiming {
  private current?: { slide: Pick<SlideViewReport, 'id' | 'name'>; segments: TrackingSegment[]; reported: number };
  /** A lesson may open in a tab that nobody looks at yet. */
  private isPaused = document.hidden;

  constructor(private readonly session: string) {}

  startTracking(view: SlideView): void {
    this.stopTracking();
    const { id, options } = view;
    publish('slide-start', { slideId: id });
    const name = view.getTrackingTitle() ?? options.name;
    this.current = { slide: { id, name }, segments: [], reported: 0 };
    if (!this.isPaused) this.resumeTracking();
  }

  /** Reports the slide that was on screen, if any. */
  stopTracking(): void {
    if (!this.current) return;
    this.report();
    this.current = undefined;
  }

  /** Tells how long the slide was seen since it was last told. The page may go, and nobody would hear of it later. */
  report(): void {
    if (!this.current) return;
    const { slide, reported } = this.current;
    const total = this.calculateDuration(slide.id);
    this.current.reported = total;
    publish('view', { ...slide, duration: total - reported, session: this.session });
  }

  pauseTracking(): void {
    this.isPaused = true;
    const segment = this.current?.segments.at(-1);
    if (segment) segment.end ??= Date.now();
  }

  resumeTracking(): void {
    this.isPaused = false;
    const segments = this.current?.segments;
    // One that runs already goes on.
    if (segments?.at(-1)?.end !== null) segments?.push({ start: Date.now(), end: null });
  }

  /** Milliseconds so far, or -1 for a slide that is not being timed. */
  calculateDuration(slideId: string): number {
    if (this.current?.slide.id !== slideId) return -1;
    return this.current.segments.reduce((total, { start, end }) => total + (end ?? Date.now()) - start, 0);
  }
}
