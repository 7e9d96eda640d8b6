/** Authors' pictures, videos, sounds and embedded frames, as every template writes them. */

import type { SharedLocals } from './locals';
import { attributes, type ClassNames, type Markup, markup, trusted } from './markup';

type Style = Pick<SharedLocals, 'config'>;

/** A record that holds a media field: the content under the field's name, the chosen kind under `<field>Type`. */
type MediaRecord<Field extends string> = { [Name in Field]?: Markup | string } & {
  [Name in `${Field}Type`]?: string;
} & { image?: unknown };

const contentOf = <Field extends string>(record: MediaRecord<Field>, field: Field) => {
  const values = record as Record<string, string | undefined>;
  return { content: values[field], kind: values[`${field}Type`] };
};

/** One that its author has left out shows like one that never came. */
export const image = (source: string | undefined, names?: ClassNames, alt?: string) =>
  markup`<img${attributes({ class: [names, !source && 'missing'], src: source, alt })}>`;

interface VideoOptions {
  inline?: boolean;
  controls?: boolean;
  names?: ClassNames;
  poster?: string;
}

/** "video-player" marks what the player's video component takes over; "video-fluid" makes it as wide as its place. */
export function videoStream(source: string | undefined, { config }: Style, options: VideoOptions = {}) {
  const { inline, controls = true, names = 'video video-fluid', poster } = options;
  const all = {
    class: ['video-player', names],
    'webkit-playsinline': inline,
    playsinline: inline,
    controls,
    preload: 'auto',
    dir: config.direction,
    poster,
  };
  return markup`<video${attributes(all)}><source${attributes({ src: source })}></video>`;
}

/**
 * The first frame of an author's embed code, at the size that the slide gives it, or the link in the place of one. It is
 * changed as an element: a change to the text could turn a harmless attribute into code.
 */
function firstFrame(code = '') {
  const parsed = document.createElement('template');
  parsed.innerHTML = code;
  const frame = parsed.content.querySelector('iframe') ?? parsed.content.querySelector('a');
  for (const size of ['width', 'height']) frame?.removeAttribute(size);
  return trusted(frame?.outerHTML ?? '');
}

/** Shows a media field by its chosen kind. `record` is where the field stands, when not in the slide's own data. */
export function multiContent<Field extends string>(
  locals: MediaRecord<Field> & Style,
  field: Field,
  record: MediaRecord<Field> = locals,
): Markup {
  const { content, kind } = contentOf(record, field);
  const names = `multi-content multi-content-${kind}`;
  const wrapper = (inner: Markup) => {
    const frame = {
      class: `multi-content-wrapper multi-content-wrapper-${kind} block-md block-lt`,
      'data-content': kind === 'image' && (record.image || undefined),
    };
    const box = { class: ['block-sm', kind === 'iframe' ? 'multi-content-iframe' : 'multi-content-media'] };
    return markup`<div${attributes(frame)}><div${attributes(box)}>${inner}</div></div>`;
  };

  switch (kind) {
    case 'image':
      return wrapper(image(content, names));
    case 'video':
      return wrapper(videoStream(content, locals, { inline: true, names: [names, 'block-dk'] }));
    case 'audio':
      return wrapper(
        markup`<audio${attributes({
          class: [names, 'block-dk'],
          src: content,
          playsinline: true,
          preload: 'auto',
          controls: true,
          dir: locals.config.direction,
        })}></audio>`,
      );
    case 'iframe':
      return wrapper(firstFrame(content));
  }
  const text = content as Markup | undefined;
  return field === 'title'
    ? markup`<h2 class="multi-content multi-content-text text-xxl" tabindex="0" id="title">${text}</h2>`
    : markup`<span class="multi-content multi-content-text">${text}</span>`;
}

/** An item of a media collection: a thumbnail, or the same item enlarged. */
export function mediaCollectionContent<Field extends string>(
  locals: Style,
  field: Field,
  record: MediaRecord<Field>,
  fullSize: boolean,
): Markup {
  const { content, kind } = contentOf(record, field);
  const size = fullSize ? 'full-size' : 'thumbnail';
  if (kind === 'image') return image(content, ['block-v-md', size]);
  if (kind === 'audio') {
    return markup`<audio${attributes({
      class: ['multi-content multi-content-audio', size],
      src: content,
      'webkit-playsinline': true,
      playsinline: true,
      controls: true,
      preload: fullSize ? 'auto' : 'none',
    })}></audio>`;
  }
  const names = [!fullSize && 'video', 'video-fluid', 'multi-content', size];
  return videoStream(content, locals, { inline: fullSize, controls: fullSize, names });
}
