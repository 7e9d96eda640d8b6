/*
 * Renders the map with a box over each region, then one large picture holder per waypoint, and a
 * single caption box that they all share. That box stays empty here, since its text depends on the
 * waypoint that is open. Holders are written even for waypoints without a picture, which keeps
 * their positions in step with the boxes.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, markup } from '../markup/markup';
import { image } from '../markup/media';
import { slideFootPartial } from '../markup/partials';

/**
 * A region that is missing, or lacks an edge, falls back to the borders of the picture: without
 * any values the box covers 100% both ways.
 */
export const imageMapTemplate: SlideMarkupTemplate<'image-map'> = (locals) => {
  const { url, waypoints } = locals;
  return markup`
    <div class="content-fill text-center block-v-md">
      <div class="image-container block-inline content-fill">
        ${image(url, 'img-map content-ver')}
        <div class="waypoints content">
          ${each(waypoints, ({ region: { xMin = 0, xMax = 1, yMin = 0, yMax = 1 } = {} }, i) => {
            const style = {
              left: `${100 * xMin}%`,
              top: `${100 * yMin}%`,
              width: `${100 * (xMax - xMin)}%`,
              height: `${100 * (yMax - yMin)}%`,
            };
            return markup`<div${attributes({ class: 'waypoint', style, 'data-index': i })}></div>`;
          })}
        </div>
      </div>
    </div>
    ${each(
      waypoints,
      (waypoint) =>
        markup`<div class="waypoint-img content-fill text-center">${image(waypoint.image, 'content-ver')}</div>`,
    )}
    <div class="full-screen">
      <div class="navigation text-center"><div class="caption content-scroll text-md block-lg"></div></div>
    </div>
    ${slideFootPartial(locals)}`;
};
