/*
 * Describes a slide that is a column of texts and pictures: its fields with their limits, a short
 * example and a longer one in German. Unlike the examples, the model demands neither a text nor a
 * picture in a part.
 */
import { doneText } from '../fields';
import { explanation, paragraph } from '../fullTexts';
import { slideType } from '../model';
import { extinguisherPicture, mugPicture, shopPicture } from '../pictures';

/**
 * There are 1 to 10 parts, and each may have a text, a picture or both; the second part of the
 * example has no picture.
 */
export const textAndImages = slideType({
  title: 'text-and-images',
  display: 'Text And Images',
  category: 'Content',
  description: 'Display rich content and images.',
  visible: false,
  features: { social: true, narration: true },
  model: {
    title: { type: 'html' },
    content: { type: [{ text: { type: 'html' }, image: { type: 'image', display: 'Image' } }], min: 1, max: 10 },
    prompt: { type: 'html', default: 'Scroll to see more' },
    doneText,
  },
  examples: [
    {
      subtype: 'text-and-images',
      title: 'A mug for a friend',
      content: [
        {
          text: 'Wrap each mug by itself, and put something soft inside it. Most of them break at the handle.',
          image: mugPicture,
        },
        { text: 'Two mugs never touch each other in the box. If it rattles when you shake it, it needs more paper.' },
      ],
    },
  ],
  full: {
    title: 'So sieht ein vorschriftsmäßiger Arbeitsplatz aus',
    content: [
      { text: explanation, image: extinguisherPicture },
      { text: paragraph(4), image: shopPicture },
    ],
  },
});
