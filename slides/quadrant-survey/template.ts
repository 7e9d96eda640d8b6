/*
 * Builds the two pages of the quadrant slide: the question with a button down, then the map with
 * the words to drag and a button up. The names of a zone come from one function, which serves both
 * the visible titles and the `data-name` that the view reads back as an answer. The view finds
 * pages, buttons, zones and words by their classes and their order, so both have to change
 * together with it.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, escaped, type Markup, markup, trusted } from '../markup/markup';
import { slideFootPartial } from '../markup/partials';

interface Zone {
  xAxis?: Markup;
  yAxis?: Markup;
}

/** A zone's two names stand outside of the map, in the order in which they are read there. */
function namesOf({ xAxis = '' as Markup, yAxis = '' as Markup }: Zone, place: number) {
  const across = { side: place < 2 ? 'top' : 'bottom', name: xAxis };
  // Left zones have even places and begin with `yAxis`; right zones end with it. Place 3 gives the
  // bottom name, then the right one.
  return place % 2 ? [across, { side: 'right', name: yAxis }] : [{ side: 'left', name: yAxis }, across];
}

/**
 * The view compares this string with the one kept in an earlier answer, so another order or
 * separator would make it forget where words were put.
 */
export const zoneName = (zone: Zone, place: number): string =>
  namesOf(zone, place)
    .map(({ name }) => name)
    .join('-');

function zone(all: Zone, place: number) {
  const title = ({ side, name }: ReturnType<typeof namesOf>[number]) =>
    markup`<span class="zone-title zone-title--${escaped(side)}">${escaped(name)}</span>`;
  const box = { class: 'quadrant-zone droppy', 'data-name': zoneName(all, place) };
  const [first, second] = namesOf(all, place).map(title);
  // The space keeps the two names from running together when the item is read as text.
  return markup`<li${attributes(box)}>${first}${trusted(' ')}${second}</li>`;
}

/**
 * The icon is hidden from screen readers, so the label is the button's whole name.
 */
const turn = (way: 'up' | 'down', label: string) => markup`
  <button${attributes({ class: `btn btn-muted btn-circular btn-${way}`, 'aria-label': label })}>
    <span class="icon icon-chevron-${escaped(way)} text-lg" aria-hidden="true"></span>
  </button>`;

export const quadrantSurveyTemplate: SlideMarkupTemplate<'quadrant-survey'> = (locals) => {
  const { question, zones, words, i18n } = locals;
  return markup`
    <div class="slide-content content-fill text-center">
      <div class="scroller content-fill content-scroll js-scroller">
        <div class="slide-page js-slide-page slide-page--active slide-page--title">
          <h2>${question?.content}</h2>
          <div class="block-v-md">${turn('down', i18n('screen-reader.vertical-series.next-page'))}</div>
        </div>
        <div class="slide-page js-slide-page">
          ${turn('up', i18n('screen-reader.vertical-series.previous-page'))}
          <ul class="quadrant">${each(zones, zone)}</ul>
          <div class="details">
            <h2>${question?.content}</h2>
            <div class="block-v-md">
              <div class="js-words words">
                ${each(
                  words,
                  ({ name, short }, i) => markup`
                    <div${attributes({
                      class: `draggy btn btn-sm btn-solid slide-up delay-${i}`,
                      'data-name': name,
                      'data-short': short,
                    })}>${name}</div>`,
                )}
              </div>
            </div>
          </div>
        </div>
      </div>
    </div>
    ${slideFootPartial(locals)}`;
};
