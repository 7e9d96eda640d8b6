/*
 * Declares the slide that shows a web page: its address, a background, and a button with a text
 * and one of three positions. The background and the button's text are shared definitions, so a
 * change to them in packages reaches this slide too. The long sample sets neither background nor
 * position.
 */
import { slideType } from '../model';
import { background, buttonText } from '../packages';

export const url = slideType({
  title: 'url',
  display: 'External URL',
  category: 'Advanced',
  description: 'Show a webpage in your lesson',
  features: { online: true },
  model: {
    url: {
      type: 'string',
      default: 'https://www.example.com',
      display: 'URL',
      transform: false,
      help: 'Include the full URL that points to your content. eg. https://www.example.com </br> Some URLs can\'t be displayed. For more information, click <a href="https://support.kestova.example/url-slides" target="_blank">here</a>.\n',
    },
    background,
    button: {
      text: buttonText,
      position: {
        type: 'select',
        enum: ['Below', 'Overlay Bottom', 'Overlay Top'],
        default: 'Below',
        help: 'Choose the best position based on your content.\n',
      },
    },
  },
  full: { url: 'https://www.example.com', button: { text: 'Betriebsanweisung gelesen und verstanden' } },
});
