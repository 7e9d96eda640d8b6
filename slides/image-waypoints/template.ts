/*
 * Builds the picture, the caption box below it and one of two ways to move around. A guided slide
 * gets buttons for previous and next, any other gets a marker on the picture for each waypoint.
 * The view supplies the centres of the markers along with the waypoints.
 */
import type { PhraseKey, SlideMarkupTemplate, SlideTemplateLocals } from '../markup/locals';
import { attributes, each, markup } from '../markup/markup';
import { image } from '../markup/media';
import { slideFootPartial } from '../markup/partials';

type Waypoint = NonNullable<SlideTemplateLocals<'image-waypoints'>['waypoints']>[number];

export interface WaypointCentres {
  /** Each with the place of its marker, in shares of the picture's width and height. */
  waypoints: (Waypoint & { center: { x: number; y: number } })[];
}

export const imageWaypointsTemplate: SlideMarkupTemplate<'image-waypoints', WaypointCentres> = (locals) => {
  const { guided, url, waypoints, i18n } = locals;
  // A centre of x 0.5 and y 0.25 becomes `left: 50%` and `top: 25%`, so the marker keeps its place
  // when the picture changes size. `data-index` is the waypoint's place in the list.
  const marker = ({ center }: WaypointCentres['waypoints'][number], i: number) => {
    const style = { left: `${100 * center.x}%`, top: `${100 * center.y}%` };
    return markup`<div${attributes({ class: 'waypoint', style, 'data-index': i })}></div>`;
  };
  // `name` is the class by which the view finds the button, `prev-wp` or `next-wp`; it has to
  // match there for taps and for the disabled state.
  const button = (name: string, icon: string, key: PhraseKey) => markup`
    <button${attributes({ class: `${name} btn btn-block`, 'aria-label': i18n(key) })}>
      <span${attributes({ class: `icon icon-chevron-${icon} text-xl` })}></span>
    </button>`;
  // Markers share a container with the picture because their percentages refer to it. The caption
  // box is written empty, as the caption changes with the waypoint.
  return markup`
    <div class="full-screen content-fill hide-overflow text-center">
      <div class="image-container content-ver block-inline">
        ${image(url, 'img')}
        ${!guided && markup`<div class="waypoints">${each(waypoints, marker)}</div>`}
      </div>
    </div>
    <div class="navigation text-center">
      <div class="caption content-scroll text-md block-lg"></div>
      ${
        guided &&
        markup`
          <div class="btn-container">
            <div class="col-sm-4 col-sm-offset-2 col-lg-3 col-lg-offset-3 block-v-sm">
              ${button('prev-wp', 'left', 'screen-reader.vertical-series.previous-page')}
            </div>
            <div class="col-sm-4 col-lg-3 block-v-sm">
              ${button('next-wp', 'right', 'screen-reader.vertical-series.next-page')}
            </div>
          </div>`
      }
    </div>
    ${slideFootPartial(locals)}`;
};
