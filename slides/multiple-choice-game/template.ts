/*
 * Lays out the question on one side and its answers on the other, with optional content beneath
 * the answers. The view supplies `answers` already in the order to be shown, and one `isLong` for
 * the whole list. The shared head and foot partials receive the same locals as the rest of the
 * markup.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, markup } from '../markup/markup';
import { multiContent } from '../markup/media';
import { questionHeadPartial, slideFootPartial } from '../markup/partials';

export const multipleChoiceGameTemplate: SlideMarkupTemplate<'multiple-choice-game', { isLong: boolean }> = (
  locals,
) => {
  const { subtitle, answers, additionalContent, isLong } = locals;
  // Each answer bears the class `correct` or `incorrect` from the start, and one without a
  // `correct` value gets `incorrect`. Its position sets the delay class: three answers get
  // delay-0, delay-1 and delay-2. Without a subtitle or additional content, the element around it
  // is left out too.
  return markup`
    ${questionHeadPartial(locals)}
    <div class="block-v-lg content-fill content-fit">
      <div class="row content-lg-fill content-sm-ver content-md-ver">
        <div class="col col-lg-6 col-sm-12 content-lg-ver block-v-md">
          <div class="slide-title text-lg-right text-md-center text-sm-center fade-in">
            ${multiContent(locals, 'title')}
          </div>
          ${
            subtitle &&
            markup`<div class="slide-subtitle text-lg-right text-md-center text-sm-center fade-in">${subtitle}</div>`
          }
        </div>
        <div class="col col-lg-6 col-sm-12 block-v-md">
          <div class="answers block-md block-dk fade-in">
            <div class="inner-content block-h-sm">
              ${each(
                answers,
                ({ id, content, correct }, i) => markup`
                  <div${attributes({
                    class: ['selectable block-v-sm fade-in', correct ? 'correct' : 'incorrect'],
                    'data-answer-id': id,
                  })}>
                    <button${attributes({
                      class: ['btn btn-solid btn-block slide-up', isLong && 'btn-long', `delay-${i}`],
                    })}>${content}</button>
                  </div>`,
              )}
            </div>
          </div>
          ${
            additionalContent &&
            markup`
              <div class="block-v-md slide-title text-xxl text-md-center text-sm-center fade-in">
                ${multiContent(locals, 'additionalContent')}
              </div>`
          }
        </div>
      </div>
    </div>
    ${slideFootPartial(locals)}`;
};
