import { interactiveTypes } from '@slides/all/titles';
import { type Slide, type SlideData, starsFor } from '@slides/lesson';
import type { PlayerInteraction } from '@slides/messages';
import { expandedSlideCount, questionsOf } from '@slides/numbering';
import { firstOpenQuestion, keptRun, type PoolAnswer, type PoolRun } from '@slides/question-pool/run';
import { shuffled } from '@slides/shuffled';
import { listOf } from '@slides/utilities';
import type { LessonEngine } from './SlideProcessor';

/** What a slide adds to the score of its pool, of 1 at most. */
const methods: Record<string, (answer: PoolAnswer) => number> = {
  Slide: ({ verdict }) => Math.max(0, verdict),
  Answer: ({ right, all }) => right / all,
  'Slide Negative Marking': ({ verdict }) => verdict,
  'Answer Negative Marking': ({ right, wrong, all }) => (right - wrong) / all,
  // With this rule a slide never counts below 0, so that it can't reduce the score of another slide.
  'Answer Negative Marking II': ({ right, wrong, all }) => Math.max(0, right - wrong) / all,
};

/** Games end with points. */
const endsWithVerdict = (type: string) => interactiveTypes.includes(type) && !type.startsWith('game-');

const nothingAsked: PoolAnswer = { verdict: 0, right: 0, wrong: 0, all: 0 };

/** Where several answers can be chosen, those that the learner has left out are missing in the report. */
function countWanted({ selectable, answers }: SlideData): number {
  const right = listOf(answers as { correct?: boolean }[]).filter(({ correct }) => correct);
  return Number(selectable) > 1 ? Math.min(Number(selectable), right.length) : 1;
}

function judge({ correct, tooSlow, answerDetails, slideData }: PlayerInteraction): PoolAnswer {
  if (typeof correct !== 'boolean') return nothingAsked;
  const given = listOf(answerDetails);
  const all = Math.max(given.length, countWanted(slideData));
  if (correct) return { verdict: 1, right: all, wrong: 0, all };
  if (tooSlow) return { verdict: 0, right: 0, wrong: 0, all };
  const right = given.filter(({ answer }) => answer.correct).length;
  return { verdict: -1, right, wrong: given.length - right, all };
}

/** Shows some slides of a pool in its place, the same ones for a whole attempt, and gives one score for them. */
export class QuestionPool implements LessonEngine {
  state?: PoolRun;
  private readonly pool: Slide;
  private readonly slides: Slide[];

  constructor(id: string, name: Slide['name'], data: SlideData, state?: unknown) {
    this.pool = { id, name, type: 'question-pool', data };
    this.slides = questionsOf(this.pool);
    this.state = keptRun(this.pool, state, this.attempt);
  }

  private get attempt(): string | undefined {
    return globalThis.__?.slidedeck.attempt;
  }

  private get run(): PoolRun {
    this.state ??= { attempt: this.attempt, slides: this.choose(), answers: {} };
    return this.state;
  }

  private choose(): string[] {
    const ids = this.slides.map(({ id }) => id);
    if (this.pool.data.showAllSlidesInOrder) return ids;
    return shuffled(ids).slice(0, expandedSlideCount(this.pool));
  }

  /** The pool has the stars and the weight, not its slides; and the host knows no comments on them. */
  renderSlides(): Slide[] {
    return this.run.slides.flatMap((id) => {
      const slide = this.slides.find((one) => one.id === id);
      if (!slide) return [];
      const { challenge_configuration: _, socialLearning: __, ...data } = slide.data;
      return [{ ...slide, data, metadata: { ...slide.metadata, oskvarId: this.pool.id, oskvarType: 'QuestionPool' } }];
    });
  }

  private runWith(interaction: PlayerInteraction): PoolRun {
    const { run } = this;
    return { ...run, answers: { ...run.answers, [interaction.id]: judge(interaction) } };
  }

  /** Of all that is asked. A pool that asks nothing has only to be seen. */
  private scoreOf({ slides, answers }: PoolRun): number {
    const asks = ({ id, type }: Slide) => (answers[id] ? answers[id].all > 0 : endsWithVerdict(type));
    const asked = this.slides.filter((slide) => slides.includes(slide.id) && asks(slide));
    if (!asked.length) return Object.keys(answers).length / slides.length;
    const mark = methods[String(this.pool.data.scoringMethod)] ?? methods.Slide;
    const sum = asked.reduce((total, { id }) => total + (answers[id] ? (mark?.(answers[id]) ?? 0) : 0), 0);
    return Math.max(0, sum / asked.length);
  }

  /** Each answer brings the pool's own result so far: the learner may leave after any of them. */
  processInteraction(interaction: PlayerInteraction): PlayerInteraction[] {
    const run = this.runWith(interaction);
    const { id, name, type, data } = this.pool;
    const { lesson_id, attempt, playedSound, duration } = interaction;
    const score = this.scoreOf(run);
    const isCompleted = firstOpenQuestion(run) < 0;
    const configuration = data.challenge_configuration;
    return [
      {
        ...{ lesson_id, id, slide_id: id, name, type, attempt, playedSound, duration },
        ...{ slideData: data, configuration, questionPoolAttempt: true, score, isCompleted },
        // Later answers may take points away, but nobody takes stars back.
        nb_stars_earned: isCompleted ? starsFor(score, configuration) : 0,
      },
    ];
  }

  reduceState(interaction: PlayerInteraction): void {
    this.state = this.runWith(interaction);
  }
}
