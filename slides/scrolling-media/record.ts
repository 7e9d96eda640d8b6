/*
 * Declares the data of a slide that stacks one to ten blocks of text, image, video or audio. In
 * the samples each block names its kind in contentType beside the content itself, and the template
 * hands such a block on whole. The flag preventFocus is read by the view after rendering.
 */
import { doneText } from '../fields';
import { paragraph } from '../fullTexts';
import { slideType } from '../model';
import { extinguisherPicture, sampleClip, shopPicture } from '../pictures';

/**
 * preventFocus is worded as a negative: its default false leaves pictures enlargeable, and true
 * makes the view skip that step. The full set has one block of each of the four permitted kinds,
 * while the example alternates text, image, text. Unlike the blocks, the title has no lower limit
 * here, and the template copes without one.
 */
export const scrollingMedia = slideType({
  title: 'scrolling-media',
  display: 'Scrolling mix',
  category: 'Content',
  description: 'Show a mix of text and media',
  features: { social: true, narration: true },
  model: {
    title: { type: 'html' },
    content: { type: [{ content: { types: ['text', 'image', 'video', 'audio'] } }], min: 1, max: 10 },
    preventFocus: {
      type: 'boolean',
      default: false,
      display: 'Prevent Image Zoom',
      help: 'Disable the ability to explore images by tapping on them to view the image in more detail.\n',
    },
    prompt: { type: 'html', default: 'Scroll to see more' },
    doneText,
  },
  examples: [
    {
      subtype: 'scrolling-media',
      title: 'Everything in its place',
      content: [
        {
          content: 'A customer finds you faster when the counter looks the same every day.',
          contentType: 'text',
        },
        { content: shopPicture, contentType: 'image' },
        {
          content:
            'The till stands in the middle. What may be touched stands on the right, within reach; what breaks stands behind you.',
          contentType: 'text',
        },
      ],
    },
  ],
  full: {
    title: 'Rundgang durch eine sichere Filiale',
    content: [
      { content: extinguisherPicture, contentType: 'image' },
      { content: paragraph(6), contentType: 'text' },
      { content: sampleClip, contentType: 'video' },
      { content: 'audio/achievement.mp3', contentType: 'audio' },
    ],
  },
});
