/*
 * Lays out the question with its title beside a ring, and leaves the value to the view. The ring
 * is one outline drawn four times, told apart by class. The view sets --share and --answer on the
 * pie element and replaces the invitation in pie-ring-value with the written value.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, escaped, markup } from '../markup/markup';
import { questionHeadPartial, slideFootPartial } from '../markup/partials';

/** A circle that begins at the top: with the clock, or against it where texts run from right to left. */
const outlines = {
  ltr: 'M5,0 a5,5 0 0,1 0,10 a5,5 0 0,1 0,-10 z',
  rtl: 'M5,0 a-5,-5 0 0,0 0,10 a-5,-5 0 0,0 0,-10 z',
};

export const pieChartTemplate: SlideMarkupTemplate<'pie-chart'> = (locals) => {
  const { title, config, i18n } = locals;
  // The outline is two half circles of radius 5 from the top centre of a field of 10. Any
  // direction but rtl takes the ltr outline. Later rings are painted over earlier ones, so the
  // answer lies uppermost.
  const ring = (name?: string) =>
    markup`<path${attributes({ class: ['pie-ring', name], d: outlines[config.direction === 'rtl' ? 'rtl' : 'ltr'] })}/>`;
  return markup`
    ${questionHeadPartial(locals)}
    <div class="content-fill">
      <div class="content-fit block-v-xl content-lg-fill content-sm-ver content-md-ver">
        <div class="row content-lg-fill">
          <div class="col-lg-6 col-sm-12 content-lg-ver block-v-md">
            <h1 class="text-lg-right text-md-center text-sm-center fade-in" id="title" tabindex="0">${title}</h1>
          </div>
          <div class="col-lg-6 col-sm-12 content-lg-ver text-center block-v-md">
            <div class="pie scale-up">
              <svg class="pie-ring-svg" viewBox="0,0,10,10" aria-hidden="true">
                ${ring()}${ring('pie-ring-input')}${ring('pie-ring-edge')}${ring('pie-ring-answer')}
              </svg>
              <div class="pie-ring-value text-xxl text-bold content-ver">
                <div class="text-sm"><div class="text-sm">${escaped(i18n('pie-chart.touch-to-begin'))}</div></div>
              </div>
            </div>
          </div>
        </div>
      </div>
    </div>
    ${slideFootPartial(locals)}`;
};
