import type { PlayerLessonConfiguration, Slide, SlideData } from '@slides/lesson';
import type { LessonUserState, PlayerEvents, PlayerInteraction } from '@slides/messages';
import { listOf } from '@slides/utilities';
import { publish } from '../host';
import { asStored, normalizedSlide, normalizedStyle } from '../lesson/dataNormalizers';
import { LastReports } from './LastReports';
import { Oskvar } from './Oskvar';

type Interaction = PlayerEvents['interaction'];

/** Runs a slide that is more than one slide, or that remembers something from one opening of the lesson to the next. */
export interface LessonEngine {
  /** It has to survive being written as JSON. */
  state?: unknown;
  /** What takes the slide's place in the lesson. */
  renderSlides?(): Slide[];
  /** More records to send when the learner finishes one of its slides. */
  processInteraction?(interaction: PlayerInteraction): Interaction[];
  reduceState?(interaction: PlayerInteraction): void;
}

type EngineClass = new (id: string, name: Slide['name'], data: SlideData, state?: unknown) => LessonEngine;

const registry: Record<string, EngineClass> = {
  'question-pool': Oskvar.QuestionPool,
  scorm: Oskvar.Scorm,
  video: Oskvar.Video,
};

/** The last slide with content: in a quiz, the closing card after it does not count. */
const isLastSlide = (slides: Slide[], index: number, isQuiz?: boolean) =>
  index === slides.length - 1 || Boolean(isQuiz && slides[index + 1]?.type === 'exit');

/** Makes the slides of a lesson out of its configuration, and passes on to the host what the learner does on them. */
export class SlideProcessor {
  readonly engines = new Map<string, LessonEngine>();
  private readonly lastReports: LastReports;
  private readonly lesson: PlayerLessonConfiguration;

  constructor(configuration: PlayerLessonConfiguration) {
    this.lastReports = new LastReports(configuration.userState ?? {});
    const { slides, config } = configuration;
    this.lesson = { ...configuration, slides: listOf(slides).map(normalizedSlide), config: normalizedStyle(config) };
    this.createEngines();
  }

  get states(): Record<string, unknown> {
    return this.lastReports.states;
  }

  private createEngines(): void {
    for (const { id, name, type, data } of this.lesson.slides) {
      const Engine = Object.hasOwn(registry, type) ? registry[type] : undefined;
      if (id && Engine) this.engines.set(id, new Engine(id, name, data, this.states[id]));
    }
  }

  slides(): PlayerLessonConfiguration {
    const slides = this.lesson.slides.flatMap((slide) => this.engines.get(slide.id)?.renderSlides?.() ?? [slide]);
    const { isQuiz } = this.lesson.config;
    return {
      ...this.lesson,
      userState: { ...this.states },
      slides: slides.map((slide, i) => ({ ...slide, isLastSlide: isLastSlide(slides, i, isQuiz) })),
    };
  }

  processInteraction(interaction: Interaction): void {
    this.trackInteraction(interaction);
    const engine = 'metadata' in interaction && this.engines.get(interaction.metadata?.oskvarId ?? '');
    if (!engine) return;
    for (const record of engine.processInteraction?.(interaction) ?? []) this.trackInteraction(record);
    if (!engine.reduceState) return;
    engine.reduceState(interaction);
    this.trackInteraction({ isLessonUserState: true, state: this.getState() });
  }

  getState(): LessonUserState['state'] {
    return Object.fromEntries([...this.engines].flatMap(([id, { state }]) => (state ? [[id, state]] : [])));
  }

  /** A slide's own memory is its engine's, where it has one. */
  remember(id: string, state: unknown): void {
    const engine = this.engines.get(id);
    if (engine) engine.state = state;
  }

  trackInteraction(interaction: Interaction): void {
    const record = asStored(interaction);
    publish('interaction', record);
    this.lastReports.note(record);
  }

  /** Begins with what the host has missed of an earlier opening, and tells which questions were drawn in this one. */
  trackOpening(): void {
    const drawn = Object.entries(this.getState()).filter(([id, state]) => state !== this.states[id]);
    for (const record of this.lastReports.missed) this.trackInteraction(record);
    if (drawn.length) this.trackInteraction({ isLessonUserState: true, state: Object.fromEntries(drawn) });
  }
}
