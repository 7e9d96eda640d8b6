/*
 * Declares the data of a slide for long-form text: its fields with their defaults, one example and
 * a fuller German set. The title and content are html, so both sample texts carry their own tags.
 * An empty title is a valid value and the default; the template then leaves the heading out.
 */
import { doneText } from '../fields';
import { paragraph } from '../fullTexts';
import { slideType } from '../model';
import { extinguisherPicture } from '../pictures';

/**
 * The key 'scrollable' is also the type argument in this slide's template and view, so the three
 * change together. The full content puts a four-cell table of long German words and a picture
 * between two runs of paragraph text, so wide and tall material meet in one slide.
 */
export const scrollable = slideType({
  title: 'scrollable',
  display: 'Scrolling text',
  category: 'Content',
  description: 'Show long-form text',
  features: { social: true, narration: true },
  model: {
    title: { type: 'html', default: '' },
    content: { type: 'html', default: '' },
    prompt: { type: 'html', default: 'Scroll to see more' },
    doneText,
  },
  examples: [
    {
      subtype: 'scrolling-content',
      title: 'How our shop began',
      content:
        '<p>The shop began with one table at the Sunday market. On it stood eleven lamps, all made from things that other people had thrown away, and a tin for the money.</p>' +
        '<p>By noon nine lamps were gone. By two o’clock it rained, and the last two were lit to find the tin. A woman under an umbrella asked how much they were, and whether there was a shop. There was none, so she gave us the key to hers.</p>' +
        '<p>It had one window, which still has the crack from the day we carried in the counter. We could have changed the glass long ago. But customers ask about it, and then we tell them this story.</p>',
    },
  ],
  full: {
    title: 'Betriebsanweisung für den Umgang mit Reinigungsmitteln',
    content: `<p>${paragraph(3)}</p><table><tbody><tr><td>Sicherheitsdatenblatt</td><td>Reinigungsmittelkonzentrat</td><td>10.500 ml</td><td>Schutzhandschuhe</td></tr></tbody></table><p><img src="${extinguisherPicture}"></p><p>${paragraph(8)}</p>`,
  },
});
