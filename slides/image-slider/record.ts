/*
 * Declares the slide type that shows pictures and texts as pages one below the other. Each item
 * carries its own content, caption and colour, while `arrows` and the prompts hold for the whole
 * slide. The template turns the chosen options into class names and the view reads the caption
 * position and colour again on its own. The option names are therefore shared words between these
 * modules, not just labels for authors.
 */
import { doneText } from '../fields';
import { explanation, paragraph } from '../fullTexts';
import { slideType } from '../model';
import { extinguisherPicture, lampPicture, mugPicture, plantPicture, shopPicture } from '../pictures';

/**
 * Renaming an option takes more than a change here: the template compares with 'Cover', and the
 * view knows the caption positions in lower case as `top`, `middle` and `bottom`. Both also fall
 * back to 'Bottom' by themselves when an item has no `position`, as in the `single` example, so
 * that default has to stay the same in all three places. In `doneText` the shared field is spread
 * first so that the `help` after it wins; the other way round a shared help text would replace it.
 */
export const imageSlider = slideType({
  title: 'image-slider',
  display: 'Vertical series',
  category: 'Content',
  features: { social: true, narration: true },
  model: {
    items: {
      type: [
        {
          content: { types: ['image', 'text'] },
          imagePosition: {
            type: 'select',
            enum: ['Top', 'Middle', 'Bottom', 'Cover'],
            default: 'Middle',
            display: 'Image Position',
          },
          caption: { type: 'html' },
          captionStyle: {
            type: 'select',
            enum: ['Default', 'Light', 'Dark', 'Transparent Light Text', 'Transparent Dark Text'],
            default: 'Default',
            display: 'Caption Style',
          },
          position: {
            type: 'select',
            enum: ['Top', 'Middle', 'Bottom'],
            default: 'Bottom',
            display: 'Caption Position',
          },
          color: { type: 'string', default: '', display: 'Background Color' },
        },
      ],
      min: 1,
      max: 10,
    },
    arrows: {
      type: 'boolean',
      default: true,
      help: 'Arrows show how the slide works. Hide them to keep the focus on the content.\n',
    },
    prompt: { type: 'html', default: 'Swipe up to see more' },
    doneText: { ...doneText, help: 'Appears after multiple images are viewed.' },
  },
  examples: [
    {
      subtype: 'multiple',
      templateDescription: 'Show text blocks in order',
      items: [
        { content: '# A shop window in three steps', contentType: 'text', color: '#05345c' },
        {
          content: mugPicture,
          contentType: 'image',
          caption: 'One thing that everyone knows',
          position: 'Middle',
          captionStyle: 'Dark',
          color: '#2a2f74',
        },
        {
          content: lampPicture,
          contentType: 'image',
          caption: 'One thing that shines',
          captionStyle: 'Transparent Light Text',
          position: 'Bottom',
          color: '#0b5c52',
        },
        {
          content: plantPicture,
          contentType: 'image',
          caption: 'One thing that lives',
          captionStyle: 'Default',
          position: 'Top',
          color: '#7a3b1d',
        },
      ],
    },
    {
      subtype: 'single',
      templateDescription: 'Show images in order',
      items: [
        {
          content: shopPicture,
          contentType: 'image',
          imagePosition: 'Cover',
          caption: '<h3>Good morning!</h3>The counter is yours today.',
        },
      ],
    },
  ],
  full: {
    items: [
      { content: `# Arbeitsschutzunterweisung\n${paragraph(6)}`, contentType: 'text', color: '#fff0f1' },
      { content: extinguisherPicture, contentType: 'image', caption: paragraph(3), captionStyle: 'Dark' },
      {
        content: shopPicture,
        contentType: 'image',
        caption: explanation,
        captionStyle: 'Transparent Dark Text',
        position: 'Top',
        color: '#fff0f1',
      },
    ],
  },
});
