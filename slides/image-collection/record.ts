/*
 * Declares the image collection as a slide type: its fields with their limits and defaults, a
 * short example, and a fuller sample with long German text. The template and the view read the
 * data by these field names, so a field renamed here has to be renamed there as well.
 */
import { doneText } from '../fields';
import { explanation, samplePictures } from '../fullTexts';
import { slideType } from '../model';
import { lampPicture, mugPicture, plantPicture, untidyShelfPicture } from '../pictures';

/**
 * The background matters only while lightbox is on; left empty, the view asks for a lightbox
 * without a color of its own. The full sample adds two pictures to samplePictures, so that list
 * may hold six at most before the limit of 8 is passed.
 */
export const imageCollection = slideType({
  title: 'image-collection',
  display: 'Image collection',
  category: 'Content',
  description: 'Show a grid of images',
  features: { social: true, narration: true },
  model: {
    title: { type: 'html' },
    images: {
      type: [{ image: { type: 'image' }, content: { type: 'html' }, narration: { type: 'audio' } }],
      min: 2,
      max: 8,
      display: 'List items',
    },
    lightbox: {
      type: 'boolean',
      default: false,
      help: 'Focus on the image by hiding the rest of the interface. If a background color is set, that color will be used.\n',
    },
    background: {
      type: 'string',
      default: '',
      display: 'Background color',
      help: 'This color (eg. “orange”, “#f90”, “rgb(255,160,0)”) will be used for the background in lightbox mode.\n',
    },
    prompt: { type: 'html', default: 'Select each image for more details' },
    doneText,
  },
  examples: [
    {
      subtype: 'image-collection',
      title: 'Example Image Collection',
      images: [
        { image: mugPicture, content: 'Mugs are what most people come in for.' },
        { image: lampPicture, content: 'Lamps are what they stay for.' },
        { image: plantPicture, content: 'The plants are not for sale. They ask every day.' },
      ],
    },
  ],
  full: {
    title: 'Acht Dinge, die bei jeder Sicherheitsbegehung angesehen werden',
    images: [...samplePictures, untidyShelfPicture, lampPicture].map((image) => ({ image, content: explanation })),
  },
});
