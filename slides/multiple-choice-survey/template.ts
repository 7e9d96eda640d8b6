/*
 * Lays out the survey's question beside its answers, with optional content beneath them. Unlike
 * the slide's own data, the locals have a title, which the view fills from the question. The order
 * of the answers matters, because the view finds the tapped answer by the position of its element.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, type Markup, markup } from '../markup/markup';
import { multiContent } from '../markup/media';
import { slideFootPartial } from '../markup/partials';

export interface MultipleChoiceSurveyExtras {
  /**
   * The question's content and its kind, under the names that fit the 'title' asked for below.
   */
  title?: Markup;
  titleType?: string;
  answers: { id?: string; content?: Markup; isLong?: boolean }[];
}

/**
 * There must be exactly one `.selectable` for each answer and none elsewhere, or positions and
 * choices would no longer match.
 */
export const multipleChoiceSurveyTemplate: SlideMarkupTemplate<'multiple-choice-survey', MultipleChoiceSurveyExtras> = (
  locals,
) => markup`
  <div class="block-v-lg content-fill content-fit">
    <div class="row content-lg-fill content-sm-ver content-md-ver">
      <div class="col-lg-6 col-sm-12 content-lg-ver block-v-md">
        <div class="slide-title text-lg-right text-md-center text-sm-center fade-in">${multiContent(locals, 'title')}</div>
      </div>
      <div class="col col-lg-6 col-sm-12 block-v-md">
        <div class="answers block-md block-dk fade-in">
          <div class="block-h-sm">
            ${each(
              locals.answers,
              ({ id, content, isLong }, i) => markup`
                <div${attributes({ class: 'selectable block-v-sm fade-in', 'data-answer-id': id })}>
                  <button${attributes({
                    class: ['btn btn-solid btn-block slide-up', isLong && 'btn-long', `delay-${i}`],
                  })}>${content}</button>
                </div>`,
            )}
          </div>
        </div>
        ${
          locals.additionalContent &&
          markup`
            <div class="block-v-md slide-title text-xxl text-md-center text-sm-center fade-in">
              ${multiContent(locals, 'additionalContent')}
            </div>`
        }
      </div>
    </div>
  </div>
  ${slideFootPartial(locals)}`;
