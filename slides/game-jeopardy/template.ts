/*
 * Builds the markup of the jeopardy game: a frame, the menu of categories and points, and a single
 * statement with its two buttons. The frame has separate boxes for the menu and for the question.
 * What a tap needs to know travels in data attributes: the place of a question in the menu, and
 * the ids, correctness and stars on the answer buttons.
 */
import { asButton, type GameExtras, gameFooter, gameStateTemplate, gameTemplate } from '../markup/game';
import type { SlideMarkupTemplate, Translate } from '../markup/locals';
import { attributes, each, escaped, type Markup, markup } from '../markup/markup';
import type { QuestionAnswer } from '../questions';
import type { SlideDataOf } from '../records';
import { plainText } from '../text';

export const gameJeopardyTemplate: SlideMarkupTemplate<'game-jeopardy', GameExtras> = (locals) =>
  gameTemplate(
    locals,
    markup`
      <div class="full-screen content-fill">${gameStateTemplate(locals)}</div>
      <div class="content-fill">
        <div class="game-box content-fill">
          <div class="game-menu content-fill"></div>
          <div class="game-question content-fill"></div>
        </div>
      </div>
      ${gameFooter(locals, 'slide-footer-prompt text-bold text-uppercase')}`,
  );

/** Questions further down are harder. */
export const pointsOfRow = (row: number) => 200 * (row + 1);

export function jeopardyMenuTemplate({ categories = [] }: Pick<SlideDataOf<'game-jeopardy'>, 'categories'>) {
  // The grid has twelve columns, so the number of categories should divide twelve: three give a
  // width of 4 and the class col-sm-4, while five would give 2.4, which names no column.
  const width = 12 / categories.length;
  const column = `col-sm-${width} col-md-${width}`;
  const question = (category: number, row: number) => {
    // Repeated on the nested elements, so whichever of them is hit knows its category and row.
    // Both count from zero.
    const place = { 'data-category': category, 'data-question': row };
    // The points alone would not tell the columns apart for those who hear the menu, so the label
    // names the category too, as in “Fire 200”.
    const label = `${plainText(categories[category]?.title ?? '')} ${pointsOfRow(row)}`;
    return markup`
      <div${attributes({ class: 'btn-question block-v-sm', ...place, ...asButton, 'aria-label': label })}>
        <div${attributes({ class: `block-md block-dk stars-${row + 1}`, ...place })}>
          <div${attributes({ class: 'text-lg', ...place })}>${escaped(pointsOfRow(row))}</div>
        </div>
      </div>`;
  };
  return markup`
    <div class="content-ver block-v-md">
      <div class="row text-center">
        ${each(
          categories,
          ({ title }) => markup`
            <h2${attributes({ class: ['tight game-category-title', column] })}><div class="content-ver">${title}</div></h2>`,
        )}
      </div>
      <div class="row text-center">
        ${each(
          categories,
          ({ questions }, i) => markup`
            <div${attributes({ class: ['game-category', column] })}>
              <div class="block-v-sm">${each(questions, (_, row) => question(i, row))}</div>
            </div>`,
        )}
      </div>
    </div>`;
}

interface JeopardyQuestion {
  question: { id?: string; content?: Markup };
  /**
   * Keyed by what the learner claims, not by whether the claim is right. For a false statement,
   * the entry under false is the correct one.
   */
  answers: Record<'true' | 'false', Pick<QuestionAnswer, 'id' | 'correct'>>;
  stars: number;
  i18n: Translate;
}

export function jeopardyQuestionTemplate({ question, answers, stars, i18n }: JeopardyQuestion) {
  // The name picks both the answer and the phrase on the button, so the two can't get mixed up.
  const button = (name: 'true' | 'false') => markup`
    <div${attributes({
      class: 'btn btn-solid btn-block btn-check',
      'data-question-id': question.id,
      'data-answer-id': answers[name].id,
      'data-is-correct': answers[name].correct,
      'data-stars': stars,
      ...asButton,
    })}>${escaped(i18n(`game-jeopardy.is-${name}`))}</div>`;
  return markup`
    <div class="content-ver text-center">
      <div class="text-md block-v-lg"><h2>${question.content}</h2></div>
      <div class="block-v-md row">
        <div class="col-md-3 col-md-offset-3 col-sm-6">${button('false')}</div>
        <div class="col-md-3 col-sm-6">${button('true')}</div>
      </div>
    </div>`;
}
