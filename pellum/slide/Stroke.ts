import { animateFrames, type FrameAnimation } from './motion';

export interface Point {
  x: number;
  y: number;
}

/** How many of the newest points are smoothed as the line grows. */
const smoothed = 50;

const squaredDistance = (point: Point, start: Point, end: Point): number => {
  const [dx, dy] = [end.x - start.x, end.y - start.y];
  const length = dx * dx + dy * dy;
  const along = length && ((point.x - start.x) * dx + (point.y - start.y) * dy) / length;
  const place = Math.min(1, Math.max(0, along));
  return (point.x - start.x - place * dx) ** 2 + (point.y - start.y - place * dy) ** 2;
};

/** Leaves out the points that are nearer than the tolerance to the line without them. */
export function simplified(points: Point[], tolerance: number): Point[] {
  const [start, end] = [points[0], points.at(-1)];
  if (!start || !end || points.length < 3) return [...points];
  const distances = points.map((point) => squaredDistance(point, start, end));
  const farthest = distances.indexOf(Math.max(...distances));
  if ((distances[farthest] ?? 0) <= tolerance ** 2) return [start, end];
  return [
    ...simplified(points.slice(0, farthest + 1), tolerance).slice(0, -1),
    ...simplified(points.slice(farthest), tolerance),
  ];
}

const stepsBetweenPoints = 8;

/** A smooth curve through the points. */
export function spline(points: Point[]): Point[] {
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

/** A line drawn by hand. It is smoothed as it grows, and can take itself back from where it began. */
export class Stroke {
  animation?: FrameAnimation;
  private readonly timestamp = Date.now();

  constructor(
    private points: Point[] = [],
    private readonly color?: string,
    private width?: number,
  ) {}

  add(point: Point): this {
    const points = [...this.points, point];
    const start = Math.max(0, points.length - smoothed);
    const recent = points.slice(start, -1);
    this.points = [points[0] as Point, ...points.slice(1, start), ...simplified(recent, recent.length ** 0.3), point];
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
    return spline(this.points);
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
