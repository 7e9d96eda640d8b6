import type { Stage } from './drag';
import { type Point, Stroke } from './Stroke';

interface DrawingOptions {
  canvas: string;
  width?: number;
  /** A line is finished. It erases itself unless `keep` was called for it. */
  onStroke: (stroke: Stroke) => void;
}

/** Where a line that means something would best be, seen from where the elements are now. */
type Shape = () => Point[];

interface KeptLine {
  shape: Shape;
  /** Where the elements were when the line was drawn. */
  place: Point[];
}

/** Fingers miss a little. */
const tolerance = 20;

/** The points of a line, so close that none jumps over a word. */
const dense = (points: Point[]): Point[] =>
  points.flatMap((point, i) => {
    const next = points[i + 1] ?? point;
    const steps = Math.ceil(Math.hypot(next.x - point.x, next.y - point.y) / 4) || 1;
    return Array.from({ length: steps }, (_, step) => ({
      x: point.x + ((next.x - point.x) * step) / steps,
      y: point.y + ((next.y - point.y) * step) / steps,
    }));
  });

const isAround = (line: Point[], { x, y }: Point): boolean =>
  line.reduce((isInside, point, i) => {
    const before = line.at(i - 1) as Point;
    const crosses = point.y > y !== before.y > y;
    const crossing = ((before.x - point.x) * (y - point.y)) / (before.y - point.y) + point.x;
    return crosses && x < crossing ? !isInside : isInside;
  }, false);

/**
 * A surface on which learners draw over the slide. Lines that mean something stay, also when everything moves; the others
 * take themselves back. What fingers draw, keys choose: `draw(around(box))` is as good as a line drawn by hand.
 */
export class Drawing {
  private readonly canvas: HTMLCanvasElement;
  readonly context: CanvasRenderingContext2D;
  private readonly kept = new Map<Stroke, KeptLine>();
  private readonly erased = new Set<Stroke>();
  private current?: Stroke;

  constructor(
    stage: Stage,
    private readonly options: DrawingOptions,
  ) {
    this.canvas = stage.element.querySelector(options.canvas) as HTMLCanvasElement;
    this.context = this.canvas.getContext('2d') as CanvasRenderingContext2D;
    Object.assign(this.canvas.style, { display: 'block', width: '100%', height: '100%' });
    stage.onFit(() => this.resize());
    stage.onEvent('scroll', '*', () => this.follow());
    // As the feedback rises, everything on the slide moves up; and the lines with it.
    const observer = new ResizeObserver(() => this.follow());
    for (const part of stage.element.querySelectorAll('.content-fill')) observer.observe(part);
    stage.gone.addEventListener('abort', () => {
      observer.disconnect();
      for (const { animation } of this.erased) animation?.cancel();
    });
    stage.onDrag(options.canvas, {
      onStart: ({ x, y, dx, dy }) => {
        this.current = this.createStroke([this.place(x - dx, y - dy)]);
      },
      onMove: ({ x, y }) => {
        this.current?.add(this.place(x, y));
        this.paint();
      },
      onEnd: (_, isCancelled) => this.finish(isCancelled),
    });
  }

  /** The canvas' text colour is the colour of its lines. */
  private createStroke = (points: Point[]) =>
    new Stroke(points, getComputedStyle(this.canvas).color, this.options.width ?? 6);

  private place(x: number, y: number): Point {
    const { left, top } = this.canvas.getBoundingClientRect();
    return { x: x - left, y: y - top };
  }

  private boxOf(element: Element) {
    const { left, top, width, height } = element.getBoundingClientRect();
    return { ...this.place(left, top), width, height };
  }

  /** Keeps a line as it was drawn until the elements change, and then in its best shape; or in that at once. */
  keep(stroke: Stroke, shape: Shape, isTidy = false): void {
    const place = shape();
    this.kept.set(stroke, { shape, place });
    if (isTidy) stroke.redo(place);
  }

  /** Lines go where their elements go. */
  private follow(): void {
    for (const [stroke, line] of this.kept) {
      const place = line.shape();
      const ways = place.map(({ x, y }, i) => ({ x: x - (line.place[i]?.x ?? x), y: y - (line.place[i]?.y ?? y) }));
      const way = ways[0] ?? { x: 0, y: 0 };
      const isWhole = ways.every(({ x, y }) => Math.hypot(x - way.x, y - way.y) < 1);
      stroke.redo(isWhole ? stroke.getPoints().map(({ x, y }) => ({ x: x + way.x, y: y + way.y })) : place);
      line.place = place;
    }
    this.paint();
  }

  /** Draws a shape as if the learner had. */
  draw(shape: Shape): void {
    this.current = this.createStroke(shape());
    this.finish(false);
  }

  erase(stroke: Stroke): void {
    this.kept.delete(stroke);
    this.erased.add(stroke);
    stroke.erase(this.context, (progress) => {
      // Several lines may fade at once: only the first of them redraws the surface.
      if (stroke === [...this.erased][0]) this.paint();
      if (progress === 1) this.erased.delete(stroke);
    });
  }

  private finish(isCancelled: boolean): void {
    const { current } = this;
    this.current = undefined;
    if (!current) return;
    if (!isCancelled) this.options.onStroke(current);
    if (this.kept.has(current)) this.paint();
    else this.erase(current);
  }

  private paint(): void {
    const { context, canvas } = this;
    context.clearRect(0, 0, canvas.width, canvas.height);
    context.globalAlpha = 1;
    context.lineCap = 'round';
    context.lineJoin = 'round';
    for (const stroke of this.kept.keys()) stroke.draw(context);
    this.current?.draw(context);
  }

  private resize(): void {
    const { clientWidth, clientHeight } = this.canvas;
    const density = window.devicePixelRatio || 1;
    const [width, height] = [Math.round(clientWidth * density), Math.round(clientHeight * density)];
    if (this.canvas.width === width && this.canvas.height === height) return;
    Object.assign(this.canvas, { width, height });
    this.context.setTransform(density, 0, 0, density, 0, 0);
    this.follow();
  }

  /** The elements that a line goes around. */
  encircled<Found extends Element>(stroke: Stroke, elements: Iterable<Found>): Found[] {
    const line = stroke.getPoints();
    const heights = line.map(({ y }) => y);
    const reach = Math.max(...heights) - Math.min(...heights);
    return [...elements].filter((element) => {
      const { x, y, width, height } = this.boxOf(element);
      return reach > height / 2 && isAround(line, { x: x + width / 2, y: y + height / 2 });
    });
  }

  /** The elements through which a line goes for half of their width at least. */
  crossed<Found extends Element>(stroke: Stroke, elements: Iterable<Found>): Found[] {
    const line = dense(stroke.getPoints());
    return [...elements].filter((element) => {
      const { x, y, width, height } = this.boxOf(element);
      const inside = line.filter(
        (point) => point.y >= y && point.y <= y + height && point.x >= x && point.x <= x + width,
      );
      const places = inside.map((point) => point.x);
      return places.length > 0 && Math.max(...places) - Math.min(...places) >= width / 2;
    });
  }

  /** The elements at which a line begins and ends. */
  ends<Found extends Element>(stroke: Stroke, elements: Iterable<Found>): [Found | undefined, Found | undefined] {
    const points = stroke.getPoints();
    return [this.nearest(points[0], elements), this.nearest(points.at(-1), elements)];
  }

  private nearest<Found extends Element>(point: Point | undefined, elements: Iterable<Found>): Found | undefined {
    if (!point) return undefined;
    const [nearest] = [...elements]
      .map((element) => {
        const { x, y, width, height } = this.boxOf(element);
        const aside = (place: number, start: number, size: number) => Math.max(start - place, 0, place - start - size);
        return { element, distance: Math.hypot(aside(point.x, x, width), aside(point.y, y, height)) };
      })
      .sort((one, other) => one.distance - other.distance);
    return nearest && nearest.distance <= tolerance ? nearest.element : undefined;
  }

  around(element: Element): Shape {
    return () => {
      const { x, y, width, height } = this.boxOf(element);
      return Array.from({ length: 17 }, (_, i) => ({
        x: x + (width / 2) * (1 + Math.cos((i * Math.PI) / 8)),
        y: y + (height / 2) * (1 + Math.sin((i * Math.PI) / 8)),
      }));
    };
  }

  /** Through every line of its words, there and back. */
  through(element: Element): Shape {
    return () =>
      [...element.getClientRects()].flatMap(({ left, top, width, height }, line) => {
        const { x, y } = this.place(left, top + height / 2);
        const ends = [x, x + width].map((end) => ({ x: end, y }));
        return line % 2 ? ends.reverse() : ends;
      });
  }

  /** From the middle of one element's side to the other's. */
  between(one: Element, other: Element): Shape {
    return () => {
      const [from, to] = [this.boxOf(one), this.boxOf(other)];
      const isOnwards = from.x < to.x;
      return [
        { x: from.x + (isOnwards ? from.width : 0), y: from.y + from.height / 2 },
        { x: to.x + (isOnwards ? 0 : to.width), y: to.y + to.height / 2 },
      ];
    };
  }
}
