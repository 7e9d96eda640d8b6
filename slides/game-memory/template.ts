/*
 * Builds the frame of the memory game and, separately, the tiles that the view deals into it once
 * they are shuffled.
 */
import { asButton, type GameExtras, gameFooter, gameStateTemplate, gameTemplate } from '../markup/game';
import type { SharedLocals, SlideMarkupTemplate } from '../markup/locals';
import { attributes, each, type Markup, markup } from '../markup/markup';
import { multiContent } from '../markup/media';

export interface MemoryTile {
  content?: Markup;
  contentType?: string;
  /** Which pair it belongs to. */
  index: number;
  klass?: string;
}

export const gameMemoryTemplate: SlideMarkupTemplate<'game-memory', GameExtras> = (locals) =>
  gameTemplate(
    locals,
    markup`
      <div class="content-fill full-screen">${gameStateTemplate(locals)}</div>
      <div class="game-tiles content-fill text-center"></div>
      ${gameFooter(locals)}`,
  );

/**
 * The class tells the number of pairs, so eight tiles get `tile-4`. What a tile shows is in the
 * markup from the start but hidden from screen readers. Its label is just its position, counted
 * from 1, until the view turns it over.
 */
export const memoryTilesTemplate = (locals: SharedLocals & { tiles: MemoryTile[] }) =>
  markup`${each(
    locals.tiles,
    (tile, i) => markup`
      <div${attributes({
        class: ['tile', `tile-${locals.tiles.length / 2}`],
        'data-index': tile.index,
        ...asButton,
        'aria-label': i + 1,
      })}>
        <div class="tile-content" aria-hidden="true">
          <div class="btn btn-solid tile-front"><div class="content text-xl">?</div></div>
          <div${attributes({ class: ['btn btn-solid tile-back', tile.klass] })}>
            ${multiContent(locals, 'content', tile)}
          </div>
        </div>
      </div>`,
  )}`;
