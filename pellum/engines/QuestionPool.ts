import type { Slide, SlideData } from '@slides/lesson';
import type { PlayerInteraction } from '@slides/messages';
import { expandedSlideCount } from '@slides/numbering';
import { shuffled } from '@slides/shuffled';
import { listOf } from '@slides/utilities';
import type { LessonEngine } from './SlideProcessor';

interface Answer {
  isCorrect: boolean;
  /** How many of the slide's answers were right, how many were wrong, and how many there were to give. */
  right: number;
  wrong: number;
  all: number;
}

interface PoolState {
  /** The slides that are shown, in their order. */
  slides: string[];
  answers: Record<string, Answer>;
}

/** What a slide adds to the score of its pool, of 1 at most. */
const methods: Record<string, (answer: Answer) => number> = {
  Slide: ({ isCorrect }) => Number(isCorrect),
  Answer: ({ right, all }) => right / all,
  'Slide Negative Marking': ({ isCorrect }) => (isCorrect ? 1 : -1),
  'Answer Negative Marking': ({ right, wrong, all }) => (right - wrong) / all,
  // With this rule a slide never counts below 0, so that it can't reduce the score of another slide.
  'Answer Negative Marking II': ({ right, wrong, all }) => Math.max(0, right - wrong) / all,
};

function judge({ correct, answerDetails, slideData, metadata }: PlayerInteraction): Answer {
  const given = listOf(answerDetails);
  const right = given.filter(({ answer }) => answer.correct).length;
  const wanted = listOf(metadata?.questions)
    .flatMap(({ answers }) => listOf(answers))
    .filter((answer) => answer.correct);
  const canChooseSeveral = Number(slideData.selectable) > 1;
  const all = Math.max(1, given.length, canChooseSeveral ? wanted.length : 0);
  return { isCorrect: correct === true, right, wrong: given.length - right, all };
}

/** Shows some slides of a pool in its place, the same ones until all are answered, and gives one score for them. */
export class QuestionPool implements LessonEngine {
  state?: PoolState;
  private readonly slides: Slide[];

  constructor(
    private readonly id: string,
    private readonly name: Slide['name'],
    private readonly data: SlideData,
    state?: unknown,
  ) {
    this.slides = listOf(data.content as Slide[]);
    const { slides = [], answers = {} } = (state ?? {}) as Partial<PoolState>;
    const isOpen = slides.length > 0 && slides.some((shown) => !answers[shown]);
    const isWhole = slides.every((shown) => this.slides.some((slide) => slide.id === shown));
    if (isOpen && isWhole) this.state = { slides, answers };
  }

  private get shown(): string[] {
    this.state ??= { slides: this.choose(), answers: {} };
    return this.state.slides;
  }

  private choose(): string[] {
    const ids = this.slides.map(({ id }) => id);
    if (this.data.showAllSlidesInOrder) return ids;
    return shuffled(ids).slice(0, expandedSlideCount({ id: this.id, type: 'question-pool', data: this.data }));
  }

  /** The pool has the stars and the weight, not its slides; and the host knows no comments on them. */
  renderSlides(): Slide[] {
    return this.shown.flatMap((id) => {
      const slide = this.slides.find((one) => one.id === id);
      if (!slide) return [];
      const { challenge_configuration: _, socialLearning: __, ...data } = slide.data;
      return [{ ...slide, data, metadata: { ...slide.metadata, oskvarId: this.id, oskvarType: 'QuestionPool' } }];
    });
  }

  private answersWith = (interaction: PlayerInteraction) => ({
    ...this.state?.answers,
    [interaction.id]: judge(interaction),
  });

  /** The last answer brings the pool's own result. */
  processInteraction(interaction: PlayerInteraction): PlayerInteraction[] {
    const answers = Object.values(this.answersWith(interaction));
    if (answers.length < this.shown.length) return [];
    const { id, name, data } = this;
    const mark = methods[String(data.scoringMethod)] ?? methods.Slide;
    const sum = answers.reduce((total, answer) => total + (mark?.(answer) ?? 0), 0);
    const { lesson_id, attempt, playedSound, duration } = interaction;
    const pool = { lesson_id, id, slide_id: id, name, type: 'question-pool', attempt, playedSound, duration };
    return [
      {
        ...pool,
        slideData: data,
        configuration: data.challenge_configuration,
        questionPoolAttempt: true,
        score: Math.max(0, sum / answers.length),
      },
    ];
  }

  reduceState(interaction: PlayerInteraction): void {
    this.state = { slides: this.shown, answers: this.answersWith(interaction) };
  }
}
