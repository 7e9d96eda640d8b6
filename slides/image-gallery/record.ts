/*
 * Declares the image gallery as a slide type, with one example for pictures and one for plain
 * text. Both are built from the same captions, and the full sample mixes pages of both kinds.
 */
import { doneText } from '../fields';
import { explanation, paragraph } from '../fullTexts';
import { slideType } from '../model';
import { extinguisherPicture, lampPicture, mugPicture, plantPicture, shopPicture } from '../pictures';

/**
 * The first example pairs these with its three pictures by position, so a change in order or
 * number has to be made in both places.
 */
const captions = [
  'Start with what everyone knows: a mug.',
  'Then show what it looks like beside something warm.',
  'At last add what grows. Now it is a window that people stop at.',
];

/**
 * A page may do without its picture, as in the text gallery and on the last page of the full
 * sample; the template then gives the caption the whole width. A single page is allowed too, and
 * it is shown without dots.
 */
export const imageGallery = slideType({
  title: 'image-gallery',
  display: 'Horizontal series',
  category: 'Content',
  description: 'Swipe through a gallery of images',
  features: { social: true, narration: true },
  links: { academy: '/academy/slides/horizontal-series' },
  model: {
    images: { type: [{ image: { type: 'image', display: 'Image' }, caption: { type: 'html' } }], min: 1, max: 10 },
    lightbox: {
      type: 'boolean',
      default: false,
      help: 'Focus on the image by hiding the rest of the interface. If a background color is set, that color will be used.\n',
    },
    background: {
      type: 'string',
      default: '',
      display: 'Background Color',
      help: 'This color (eg. “orange”, “#f90”, “rgb(255,160,0)”) will be used for the background in lightbox mode.\n',
    },
    prompt: { type: 'html', default: 'Swipe to continue' },
    doneText,
  },
  examples: [
    {
      subtype: 'image-gallery',
      templateDescription: 'Show images in order',
      images: [mugPicture, lampPicture, plantPicture].map((image, i) => ({ image, caption: captions[i] })),
    },
    {
      subtype: 'text-gallery',
      templateDescription: 'Show text blocks in order',
      images: captions.map((caption) => ({ caption })),
    },
  ],
  full: {
    images: [
      { image: extinguisherPicture, caption: paragraph(3) },
      { image: shopPicture, caption: explanation },
      { caption: paragraph(5) },
    ],
  },
});
