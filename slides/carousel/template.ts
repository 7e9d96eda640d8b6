/*
 * Builds the markup of a carousel slide: the head, the title, a strip of answers, a dot for each
 * answer and the foot. The strip is as many times wider than its frame as there are answers, and
 * `item` gives each an equal share, so that one fills the frame at a time. The view finds its
 * elements by classes such as `carousel-item`, `carousel-btn` and `page`, so a class renamed here
 * must be renamed there too.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, markup } from '../markup/markup';
import { questionHeadPartial, slideFootPartial } from '../markup/partials';
import { isLong } from '../text';

/**
 * With four answers the strip is 400% wide and each item takes 100 / 4 = 25% of it, which is the
 * full width of the frame again. The dots carry the index of their answer, counted from 0.
 */
export const carouselTemplate: SlideMarkupTemplate<'carousel'> = (locals) => {
  // Absent answers count as none: the strip then has a width of 0% and there are no dots.
  const { title, answers = [] } = locals;
  return markup`
    ${questionHeadPartial(locals)}
    <div class="content-fill">
      <div class="content-md-fill content-sm-ver content-fit">
        <div class="content-md-ver text-center block-v-lg">
          <h1 class="block-h-xl fade-in" id="title" tabindex="0">${title}</h1>
          <div class="row carousel-container block-h-xl block-v-lg">
            <div class="col-md-8 col-md-offset-2 col-sm-12">
              <div class="carousel slide-up delay-6">
                <div${attributes({
                  class: 'carousel-slider block-flex-ver clearfix',
                  style: { width: `${100 * answers.length}%` },
                })}>
                  ${each(answers, (answer) => item(answer, answers.length))}
                </div>
              </div>
            </div>
          </div>
        </div>
      </div>
    </div>
    <div class="pagination">
      ${each(answers, (_, i) => markup`<div${attributes({ class: 'page', 'data-page': i })}></div>`)}
    </div>
    ${slideFootPartial(locals)}`;
};

/**
 * Taken from the template's own parameter, so it follows the type of the locals. `NonNullable` is
 * needed because `answers` may be absent.
 */
type Answer = NonNullable<Parameters<typeof carouselTemplate>[0]['answers']>[number];

/**
 * `count` must be the number that the strip was sized with, or the items won't fill it exactly. It
 * can't be 0, since an item is made only for an existing answer.
 */
function item({ content, correct, id }: Answer, count: number) {
  const names = ['carousel-btn btn btn-solid btn-block', isLong([content]) && 'btn-long'];
  // `correct` may be undefined; `Boolean` makes a plain flag of it, and the attribute is left out
  // when that is false.
  return markup`
    <div${attributes({
      class: ['carousel-item block-md', correct && 'carousel-item-correct'],
      'data-is-correct': Boolean(correct),
      'data-answer-id': id,
      style: { width: `${100 / count}%` },
    })}>
      <div class="carousel-block block-md block-dk draggy draggy-ver delay-3">
        <button${attributes({ class: names })}><div class="text-center">${content}</div></button>
      </div>
    </div>`;
}
