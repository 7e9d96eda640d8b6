import { attributes, type Markup, markup } from '@slides/markup/markup';
import { i18n } from '../phrases/PlayerI18n';
import { icon } from '../shell/templates';

/** The way back from whatever was opened over a slide: always the same cross, in the same corner. */
export const closeButton = (): Markup =>
  markup`<button${attributes({ class: 'btn btn-circular btn-close', 'aria-label': i18n('menu.cancel') })}>${icon('close')}</button>`;
