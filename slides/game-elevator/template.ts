/*
 * Builds the markup of the elevator game in three parts: a frame with an empty game box, the
 * picture with its statements, and the description shown after them. The view draws the frame
 * once, then deals the other two into the box by turns. Its handlers find their elements by the
 * classes and data attributes set here, so names have to change in both places.
 */
import { asButton, type GameExtras, gameFooter, gameStateTemplate, gameTemplate } from '../markup/game';
import type { SlideMarkupTemplate, Translate } from '../markup/locals';
import { attributes, each, escaped, type Markup, markup } from '../markup/markup';
import { image as picture } from '../markup/media';

export const gameElevatorTemplate: SlideMarkupTemplate<'game-elevator', GameExtras> = (locals) =>
  gameTemplate(
    locals,
    markup`
      <div class="content-fill full-screen">${gameStateTemplate(locals)}</div>
      <div class="content-fill"><div class="game-box content-fill"></div></div>
      ${gameFooter(locals, 'text-uppercase text-bold text-ellipsis')}`,
  );

interface ElevatorItem {
  title?: Markup;
  image?: string;
  /** The statements shown, and those of them that are true. */
  all: Markup[];
  /**
   * Has to hold the same values as the list of all statements, because a statement is marked as
   * true when it is found in here.
   */
  correct: Markup[];
}

/**
 * The index is the place in the shuffled list, and the view uses it to look up which statement was
 * tapped. The view asks whether data-is-correct is there, not what it says.
 */
export const elevatorItemTemplate = ({ title, image, all, correct }: ElevatorItem) => markup`
  <div class="game-image-title text-center text-bold text-lg">${title}</div>
  <div class="game-box-inner content-fill block-v-lg">
    <div class="row content-fill">
      <div class="col-md-4 col-sm-4 content-fill">
        <div class="block-dk content-fill">
          <div class="block-md game-image-container text-center">${picture(image, 'game-image', '')}</div>
        </div>
      </div>
      <div class="col-md-8 col-sm-8 content-fill">
        <div class="block-flex-ver text-md direction-column">
          ${each(
            all,
            (statement, i) => markup`
              <div${attributes({
                class: 'btn-attribute block-flex-child block-flex-ver',
                'data-is-correct': correct.includes(statement),
                'data-index': i,
                ...asButton,
              })}><h2 class="block-h-md btn-text">${statement}</h2></div>`,
          )}
        </div>
      </div>
    </div>
  </div>`;

interface ElevatorDescription {
  image?: string;
  /**
   * Each entry gets a paragraph element of its own. The view drops blank ones and passes a
   * description that contains tags as a single entry.
   */
  paragraphs: Markup[];
  i18n: Translate;
}

export const elevatorDescriptionTemplate = ({ image, paragraphs, i18n }: ElevatorDescription) => markup`
  <div class="content-fill content-fit block-lg text-center">
    <div class="game-description">
      <div class="block-md">${picture(image, 'game-image', '')}</div>
      <div class="text-md">${each(paragraphs, (paragraph) => markup`<p>${paragraph}</p>`)}</div>
      <div class="block-v-md">
        <div${attributes({ class: 'btn btn-muted btn-continue', ...asButton })}>${escaped(i18n('buttons.continue'))}</div>
      </div>
    </div>
  </div>`;
