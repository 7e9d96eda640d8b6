/** What slides with embedded content share. */

import type { Translate } from './markup/locals';
import { attributes, escaped, type Markup, markup } from './markup/markup';

export const background = {
  type: 'string',
  default: '',
  display: 'Background Color',
  help: 'This color (eg. "orange", "#f90", "rgb(255,160,0)") will be used for the background of the entire screen in lightbox mode.\n',
} as const;

export const buttonText = { type: 'string', default: 'Continue', display: 'Done text' } as const;

const positionHelp = (kind: string) =>
  `Choose the best position based on your content. If you choose not to display the button, your ${kind} content must allow the learner to exit, or they will not be able to continue.\n`;

export const packageButton = (kind: string) =>
  ({
    text: buttonText,
    position: {
      type: 'select',
      enum: ['Below', 'Overlay Bottom', 'Overlay Top', 'None'],
      default: 'Below',
      help: positionHelp(kind),
    },
  }) as const;

export const requiredContent = (kind: string) =>
  ({
    type: 'boolean',
    default: true,
    display: 'Required Content',
    help: `Learners must complete the ${kind} content before the lesson is marked as complete.\n`,
  }) as const;

interface FrameLocals {
  button?: { text?: string };
  i18n: Translate;
}

export const framePartial = ({ button, i18n }: FrameLocals, frame: object): Markup => markup`
  <div class="full-screen content-fill hide-overflow">
    <iframe${attributes({ type: 'text/html', frameborder: 0, ...frame })}></iframe>
    <div class="exit-btn btn">${escaped(button?.text || i18n('buttons.done'))}</div>
  </div>`;

/**
 * An address that may be framed: nothing that would run as the player's own code. A drawing may hold some. On phones,
 * those of a stored lesson lie where the app does, and the app knows the learner's tokens.
 */
export function safeAddress(address: string | undefined, base: string): URL | undefined {
  try {
    const url = new URL(address ?? '', base);
    const isOwnDrawing = url.origin === new URL(base).origin && /\.svg$/i.test(url.pathname);
    return address && /^https?:$/.test(url.protocol) && !isOwnDrawing ? url : undefined;
  } catch {
    return undefined;
  }
}
