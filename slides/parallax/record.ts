/*
 * Declares the image stack slide: its fields, the wording an editor sees, and two samples. The
 * order of the images list matters beyond this record, as the template writes the layers in that
 * order and the view derives each layer's movement from its position.
 */
import { doneText } from '../fields';
import { paragraph } from '../fullTexts';
import { slideType } from '../model';
import { extinguisherPicture, pictureLayers } from '../pictures';

/**
 * The full sample has four pictures, so the view shifts them by at most -6, -2, 2 and 6 percent,
 * from back to front.
 */
export const parallax = slideType({
  title: 'parallax',
  display: 'Image stack',
  category: 'Content',
  description: 'Stack images to form one',
  features: { social: true, narration: true },
  model: {
    images: {
      type: [{ type: 'image' }],
      min: 1,
      max: 10,
      help: 'Separate each layer of your design onto it’s own image. Images overlay each other, with the first positioned at the back. Those nearer the back or front of the stack will move more than images in the middle.\n',
    },
    caption: { type: 'html', default: '' },
    background: { type: 'string', default: '', display: 'Background Color' },
    doneText,
  },
  examples: [{ subtype: 'multiple', images: pictureLayers, caption: '## The best **corner** of the shop' }],
  full: { images: [...pictureLayers, extinguisherPicture], caption: `## Sicherheit\n${paragraph(3)}` },
});
