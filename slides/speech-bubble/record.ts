/*
 * Declares the data of a quotation with its author, an optional avatar and three choices of look.
 * The template turns these choices into class names, so a new enum value also needs support there.
 */
import { doneText } from '../fields';
import { paragraph } from '../fullTexts';
import { slideType } from '../model';
import { extinguisherPicture } from '../pictures';

/**
 * The default texts open with # and ##, as do the full ones, where a plain line follows the
 * heading. The full set picks a value other than the default for all three choices, so it shows
 * the opposite look.
 */
export const speechBubble = slideType({
  title: 'speech-bubble',
  display: 'Quote',
  category: 'Content',
  description: 'Show a quotation',
  features: { social: true },
  model: {
    title: { type: 'html', default: '# Product X has defied my expectations.' },
    author: { type: 'html', default: '## Satisfied customer' },
    avatar: { type: 'image', default: '' },
    direction: { type: 'select', enum: ['Left', 'Right'], default: 'Left' },
    bubbleStyle: { type: 'select', enum: ['Dark', 'Light'], default: 'Dark', display: 'Bubble Style' },
    avatarStyle: { type: 'select', enum: ['Circle', 'Rounded', 'Square'], default: 'Circle', display: 'Avatar Style' },
    doneText,
  },
  full: {
    title: `# Die beste Sicherheitsunterweisung meines Lebens\n${paragraph(3)}`,
    author: '## Brandschutzbeauftragte\nFiliale Recklinghausen-Hochlarmark',
    avatar: extinguisherPicture,
    direction: 'Right',
    bubbleStyle: 'Light',
    avatarStyle: 'Square',
  },
});
