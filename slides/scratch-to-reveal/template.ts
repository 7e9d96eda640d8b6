/*
 * Builds the markup of the scratch-to-reveal slide: title, front and back content, replay button,
 * labels and foot. The view finds its parts by these class names. It lays its canvas into the
 * content of `slider-item-0`, keeps `slider-item-1` and `slider-label-after` inert until they are
 * revealed, and listens on `btn-replay`, so a class renamed here has to change there too.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, markup } from '../markup/markup';
import { multiContent } from '../markup/media';
import { slideFootPartial } from '../markup/partials';

export const scratchToRevealTemplate: SlideMarkupTemplate<'scratch-to-reveal'> = (locals) => {
  // The empty defaults keep the reading of labels and kinds below from throwing where a lesson has
  // no `before` or `after`.
  const { title, before = {}, after = {}, config } = locals;
  // The record knows only pictures here, but lessons name the kind, as they do for other media.
  const front = { contentType: 'image', ...before };
  // `after` gets no default kind: only an explicit "text" adds the wrapper classes to the back.
  return markup`
    <div class="content-fill">
      <div class="content-ver text-center block-v-lg">
        <div class="row">
          <div class="col-sm-12 col-md-8 col-md-offset-2">
            <div class="block-v-md slide-title"><h1 class="slide-down" id="title" tabindex="0">${title}</h1></div>
            <div class="block-v-lg fade-in delay-3">
              <div class="slider">
                <div class="slider-items">
                  <div class="slider-item content-fill slider-item-0">
                    <div class="slider-content content-fill">${multiContent({ config }, 'content', front)}</div>
                  </div>
                  <div class="slider-item content-fill slider-item-1">
                    <div${attributes({
                      class: [
                        'slider-content content-fill',
                        after.contentType === 'text' && 'multi-content-wrapper block-lt',
                      ],
                    })}>${multiContent({ config }, 'content', after)}</div>
                  </div>
                </div>
                <div class="btn-replay btn btn-muted"><span class="icon icon-replay"></span></div>
              </div>
            </div>
            <div class="slider-labels text-md slide-up">
              <div class="slider-label slider-label-before">${before.label}</div>
              <div class="slider-label slider-label-after">${after.label}</div>
            </div>
          </div>
        </div>
      </div>
    </div>
    ${slideFootPartial(locals)}`;
};
