/*
 * Builds a full-screen canvas for the learner's line, then the title and the column of answer
 * boxes. The view finds them by circle-canvas and circle-box, so these names have to stay the same
 * in both places.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, type Markup, markup } from '../markup/markup';
import { multiContent } from '../markup/media';
import { questionHeadPartial, slideFootPartial } from '../markup/partials';

export interface CircleBox {
  id?: string;
  text?: Markup;
  isCorrect?: boolean;
  /** The step at which it enters. */
  delay: number;
}

/**
 * A right answer with delay 1 gets the classes delay-1 and correct. Boolean turns a missing
 * isCorrect into false, so data-correct is given a real true or false for each box.
 */
const box = ({ id, text, isCorrect, delay }: CircleBox) => markup`
  <div${attributes({
    class: ['circle-box slide-up text-md', `delay-${delay}`, isCorrect ? 'correct' : 'incorrect'],
    'data-correct': Boolean(isCorrect),
    'data-answer-id': id,
  })}><div class="block-lg circle-box-text">${text}</div></div>`;

export const circleTheAnswerTemplate: SlideMarkupTemplate<'circle-the-answer', { allAnswers: CircleBox[] }> = (
  locals,
) => markup`
  ${questionHeadPartial(locals)}
  <div class="full-screen circle-canvas-container"><canvas class="circle-canvas"></canvas></div>
  <div class="block-v-lg content-fill content-fit circle-boxes">
    <div class="row content-lg-fill content-sm-ver content-md-ver">
      <div class="col-lg-6 col-sm-12 content-lg-ver block-v-md">
        <div class="fade-in text-lg-right text-md-center text-sm-center">${multiContent(locals, 'title')}</div>
      </div>
      <div class="col-lg-6 col-sm-12 content-lg-ver block-v-md text-center">${each(locals.allAnswers, box)}</div>
    </div>
  </div>
  ${slideFootPartial(locals)}`;
