import { attributes, markup } from '@slides/markup/markup';
import { image } from '@slides/markup/media';
import { i18n } from '../phrases/PlayerI18n';
import { icon } from '../shell/templates';
import { closeButton } from './closeButton';
import './enlargePictures.css';

/** How much larger than the screen the details are. The style sheet knows it too. */
const zoom = 2.5;

/** Shows a picture on the whole screen. One more tap shows its details. */
export function enlarge(source: string, slide: HTMLElement): void {
  const dialog = document.createElement('dialog');
  dialog.className = 'enlarged-picture';
  // What was drawn without a ground was drawn for the lesson's.
  dialog.style.background = getComputedStyle(document.body).backgroundColor;
  dialog.innerHTML = markup`${image(source)}${closeButton()}`;
  dialog.onclick = ({ target, clientX, clientY }) => {
    if (!(target instanceof HTMLImageElement)) return dialog.close();
    dialog.classList.toggle('zoomed');
    // What was tapped stays under the finger.
    dialog.scrollTo(clientX * (zoom - 1), clientY * (zoom - 1));
  };
  dialog.onclose = () => dialog.remove();
  slide.append(dialog);
  dialog.showModal();
}

/** A tap on one of the authors' pictures enlarges it. */
export function enlargePictures(slide: HTMLElement): void {
  slide.classList.add('image-focus-true');
  for (const [i, picture] of slide.querySelectorAll<HTMLElement>('.multi-content-wrapper-image').entries()) {
    const label = i18n('screen-reader.image-collection.image-prompt', { index: i + 1 });
    const button = attributes({ class: 'btn-enlarge', 'aria-label': label });
    picture.insertAdjacentHTML('beforeend', markup`<button${button}>${icon('fullscreen-enter')}</button>`);
    picture.onclick = () => enlarge(picture.querySelector('img')?.src ?? '', slide);
  }
}
