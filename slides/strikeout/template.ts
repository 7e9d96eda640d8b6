import type { SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, type Markup, markup, trusted } from '../markup/markup';
import { questionHeadPartial, type Surroundings, slideFootPartial } from '../markup/partials';

/** A piece of the sentence: a blank, or a word. */
export interface StrikeoutPart extends Surroundings {
  space?: boolean;
  /** The wrong word that is shown. */
  incorrect?: Markup;
  replaces?: Markup;
  klass?: string;
}

/** What is crossed out is the inner element: punctuation isn't, but stays with the last line of a long phrase. */
const part = ({ space, incorrect, replaces, klass, before, after }: StrikeoutPart) => {
  if (space) return trusted('&nbsp;');
  const names = { class: ['word', incorrect && 'word-incorrect'], 'data-replaces': incorrect && replaces };
  const phrase = markup`<span${attributes({ class: klass })}>${incorrect || replaces}</span>`;
  return markup`<span${attributes(names)}>${before}${phrase}${after}</span>`;
};

export const strikeoutTemplate: SlideMarkupTemplate<'strikeout', { components: StrikeoutPart[] }> = (locals) => markup`
  ${questionHeadPartial(locals)}
  <div class="full-screen strikeout-canvas-container"><canvas class="strikeout-canvas"></canvas></div>
  <div class="content-fill text-center">
    <div class="content-fit block-v-lg content-md-fill content-sm-ver strikeout-words">
      <div class="content-md-ver col-md-10 col-md-offset-1">
        <h1 class="fade-in">${each(locals.components, part)}</h1>
        ${locals.subtitle && markup`<h3>${locals.subtitle}</h3>`}
      </div>
    </div>
  </div>
  ${slideFootPartial(locals)}`;
