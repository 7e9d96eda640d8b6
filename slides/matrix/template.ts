/*
 * Draws the matrix slide as a heading and one block for each question, with its answers as
 * buttons. The blocks come from `metadata.questions`, which `MatrixView` fills with the choices in
 * their shuffled order; `columns` only decides how wide a block is.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, escaped, type Markup, markup, trusted } from '../markup/markup';
import { questionHeadPartial, slideFootPartial } from '../markup/partials';
import type { Question, QuestionAnswer } from '../questions';

/**
 * Fills a button whose answer has no text. Escaping would show the entity as written, hence
 * `trusted`.
 */
const blank = trusted('&nbsp;');

/**
 * A string is markup already and passes unchanged, while other values become text and are escaped.
 * Null and undefined turn into an empty text instead of a written word; a 0 is kept as "0".
 */
const textOf = (content: QuestionAnswer<Markup>['content']) =>
  typeof content === 'string' ? content : escaped(`${content ?? ''}`);

export const matrixTemplate: SlideMarkupTemplate<'matrix', { isLong: boolean }> = (locals) => {
  const { title, columns = [], metadata, isLong } = locals;

  const column = ({ question, questionDetails, answers }: Question<Markup>, i: number) => {
    // Stored questions hold their text and id under either name; `question` wins where both are
    // set.
    const asked = question ?? questionDetails;
    const answer = ({ id, content, correct }: QuestionAnswer<Markup>, step: number) => markup`
      <div${attributes({
        class: 'selectable block-sm fade-in',
        'data-column': i,
        'data-correct': correct,
        'data-question-id': asked?.id,
        'data-answer-id': id,
      })}>
        <button${attributes({
          class: ['btn btn-solid btn-block slide-up', isLong && 'btn-long', `delay-${step}`],
        })}>${textOf(content) || blank}</button>
      </div>`;
    // Three columns give `col-md-4`, two or fewer `col-md-6`. The index in the id ties each group
    // to its own question for `aria-labelledby`.
    return markup`
      <div${attributes({ class: ['col-sm-12 block-v-sm', columns.length > 2 ? 'col-md-4' : 'col-md-6'] })}>
        <div class="block-dk block-sm fade-in delay-${escaped(i)}" role="group" aria-labelledby="question-${escaped(i)}">
          <div class="block-sm text-bold text-md" id="question-${escaped(i)}">${asked?.content}</div>
          ${each(answers, answer)}
        </div>
      </div>`;
  };

  return markup`
    ${questionHeadPartial(locals)}
    <div class="block-v-xl content-ver text-center content-scroll">
      <div class="content-scroll-inner">
        <h1 class="block-v-sm fade-in" id="title" tabindex="0">${title}</h1>
        <div class="row">${each(metadata?.questions, column)}</div>
      </div>
    </div>
    ${slideFootPartial(locals)}`;
};
