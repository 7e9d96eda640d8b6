/*
 * Declares the slide type for one picture with an optional caption. The fields fall into the look
 * of the picture, the caption and what a tap does, followed by two sets of sample content.
 */
import { doneText } from '../fields';
import { paragraph } from '../fullTexts';
import { slideType } from '../model';
import { extinguisherPicture, lampPicture } from '../pictures';

/**
 * The caption has two parts, and either one alone makes the slide count as having a caption. That
 * matters for `tapAnywhere`, which the view then ignores even if it is on. `autofocus` is the
 * opposite case: it has an effect only where there is a caption to show.
 */
export const image = slideType({
  title: 'image',
  display: 'Single image',
  category: 'Content',
  description: 'Show a single image',
  features: { social: true, narration: true },
  model: {
    url: { type: 'image', default: '', display: 'Image' },
    compose: { type: 'boolean', default: false, help: 'Add a border and shadow to the image.\n' },
    autofocus: { type: 'boolean', default: false, help: 'Automatically focus on the image to show its caption.\n' },
    caption: { title: { type: 'html', default: '' }, content: { type: 'html', default: '' } },
    tapAnywhere: {
      type: 'boolean',
      default: false,
      display: 'Tap anywhere to continue',
      help: 'Let the user tap anywhere on the screen to continue to the next slide. This only applies if there is no caption.\n',
    },
    prompt: { type: 'html', default: 'Select the image for more details' },
    doneText,
  },
  examples: [
    {
      subtype: 'image',
      url: lampPicture,
      compose: true,
      autofocus: false,
      caption: { title: 'Moth', content: 'The lamp for reading in bed, without waking anyone beside you.' },
    },
  ],
  full: {
    url: extinguisherPicture,
    caption: { title: 'Feuerlöscher im Verkaufsraum', content: paragraph(3) },
  },
});
