import { animateFrames, type FrameAnimation } from './motion';

export interface Point {
  x: number;
  y: number;
}

/** The line is drawn through points that are so far apart: in between, a slow finger shakes. */
const spacing = 6;

/** Leaves out what is too near to the point before, but never the end. */
function spaced(points: Point[]): Point[] {
  const kept = points.slice(0, 1);
  for (const point of points) {
    const { x, y } = kept.at(-1) as Point;
    if (Math.hypot(point.x - x, point.y - y) >= spacing) kept.push(point);
  }
  return [...kept, ...points.slice(-1)];
}

const stepsBetweenPoints = 8;

/** A smooth curve through the points. */
function spline(points: Point[]): Point[] {
  const end = points.at(-1);
  if (!end || points.length < 3) return [...points];
  const at = (i: number) => points[Math.min(points.length - 1, Math.max(0, i))] as Point;
  const curve = points.slice(1).flatMap((_, i) => {
    const [p, q, r, s] = [at(i - 1), at(i), at(i + 1), at(i + 2)];
    const between = (t: number, a: number, b: number, c: number, d: number) =>
      (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t ** 3) / 2;
    return Array.from({ length: stepsBetweenPoints }, (_, step) => {
      const t = step / stepsBetweenPoints;
      return { x: between(t, p.x, q.x, r.x, s.x), y: between(t, p.y, q.y, r.y, s.y) };
    });
  });
  return [...curve, end];
}

/**
 * A line drawn by hand. It keeps its points as they came, so that what it means doesn't depend on how fast it was drawn;
 * smooth is only how it looks. It can take itself back from where it began.
 */
export class Stroke {
  animation?: FrameAnimation;
  private readonly timestamp = Date.now();

  constructor(
    private points: Point[] = [],
    private readonly color?: string,
    private width?: number,
  ) {}

  add(point: Point): this {
    // A line begins as a dot.
    if (!this.points.length) this.points.push(point);
    this.points.push(point);
    return this;
  }

  remove(fromStart = false): Point | undefined {
    return fromStart ? this.points.shift() : this.points.pop();
  }

  /** The same line in another place. */
  redo(points: Point[]): void {
    this.points = points;
  }

  length(): number {
    return this.points.length;
  }

  getPoints(): Point[] {
    return [...this.points];
  }

  getSpline(): Point[] {
    return spline(spaced(this.points));
  }

  draw(context: CanvasRenderingContext2D, useSpline = true): void {
    if (this.color) context.strokeStyle = this.color;
    if (this.width) context.lineWidth = this.width;
    const [start, ...rest] = useSpline ? this.getSpline() : this.points;
    if (!start || !rest.length) return;
    context.beginPath();
    context.moveTo(start.x, start.y);
    for (const { x, y } of rest) context.lineTo(x, y);
    context.stroke();
  }

  /**
   * The longer the line has been there, the longer it takes to go. It fades by the context's alpha, and clears nothing:
   * `onProgress` draws what else is to be seen.
   */
  erase(context: CanvasRenderingContext2D, onProgress?: (progress: number) => void): void {
    const backwards = this.getSpline().reverse();
    const last = backwards.length - 1;
    const { width } = this;
    const duration = Math.min(3000, Math.max(600, Date.now() - this.timestamp));
    this.animation = animateFrames((progress) => {
      onProgress?.(progress);
      context.globalAlpha = 1 - progress;
      if (last < 1) return;
      const gone = progress * last;
      const kept = backwards.slice(0, Math.max(last - Math.ceil(gone) + 1, 2));
      const fraction = Math.ceil(gone) - gone;
      const [before, tip] = kept.slice(-2) as [Point, Point];
      const between = (from: number, to: number) => from + (to - from) * fraction;
      kept[kept.length - 1] = { x: between(before.x, tip.x), y: between(before.y, tip.y) };
      if (width) this.width = progress === 1 ? width : width * (1 + 1.2 * Math.sin(progress * Math.PI));
      this.points = kept;
      this.draw(context, false);
    }, duration);
  }
}
