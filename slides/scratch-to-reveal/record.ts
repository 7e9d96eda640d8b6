/*
 * Declares the scratch-to-reveal slide as data: the front picture, what lies beneath it, their
 * labels, the colour around the picture and the prompt. The front takes only a picture, the back
 * text or a picture, so the back's `contentType` has to tell which.
 */
import { doneText } from '../fields';
import { paragraph } from '../fullTexts';
import { slideType } from '../model';
import { extinguisherPicture, lampPicture, mugPicture } from '../pictures';

/**
 * `examples` hides a picture and `full` a text, so both kinds of `after` occur. The front in
 * `full` names no kind, which the template takes as an image.
 */
export const scratchToReveal = slideType({
  title: 'scratch-to-reveal',
  display: 'Scratch to reveal',
  category: 'Content',
  description: 'Reveal text or another image',
  features: { social: true, narration: true },
  model: {
    title: { type: 'html' },
    before: { content: { type: 'image' }, label: { type: 'text' } },
    after: { content: { types: ['text', 'image'] }, label: { type: 'text' } },
    canvasBackground: {
      type: 'string',
      display: 'Background Color',
      help: 'This color (eg. "orange", "#f90", "rgb(255,160,0)") will be used to fill in the transparent area of the front image\n',
    },
    prompt: { type: 'html', default: 'Scratch to reveal the content' },
    doneText,
  },
  examples: [
    {
      subtype: 'scratch-to-reveal',
      title: 'What goes best with a lamp?',
      before: { content: lampPicture, contentType: 'image', label: 'A reading lamp' },
      after: { content: mugPicture, contentType: 'image', label: 'A mug of tea' },
      canvasBackground: '#0095cc',
    },
  ],
  full: {
    title: 'Was hängt hinter der Tür zum Lager, und warum hängt es genau dort?',
    before: { content: extinguisherPicture, label: 'Ein Feuerlöscher, den hier niemand erreichen würde' },
    after: { content: paragraph(3), contentType: 'text', label: 'Die Brandschutzbeauftragte erklärt es' },
  },
});
