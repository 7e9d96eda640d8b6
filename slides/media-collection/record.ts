/*
 * Declares the media collection as data: a title, one to three items with a caption each, and the
 * texts around them, followed by a sample and a longer German slide.
 */
import { doneText } from '../fields';
import { paragraph } from '../fullTexts';
import { slideType } from '../model';
import { extinguisherPicture, plantPicture, sampleClip } from '../pictures';

/**
 * An item's `content` may be a video, an image or an audio file, and the samples name which one in
 * `contentType` beside it. The model has no answer or game, and the features list no stars, unlike
 * those of the matrix slide. The long slide uses all three places with a `paragraph(3)` under
 * each.
 */
export const mediaCollection = slideType({
  title: 'media-collection',
  display: 'Media collection',
  category: 'Content',
  description: 'Show up to three pieces of media',
  features: { social: true },
  model: {
    title: { type: 'html' },
    content: {
      type: [{ content: { types: ['video', 'image', 'audio'] }, caption: { type: 'html' } }],
      min: 1,
      max: 3,
      display: 'List items',
    },
    prompt: { type: 'html', default: 'Select each item for more details' },
    doneText,
  },
  examples: [
    {
      subtype: 'media-collection',
      title: 'Example Media Collection',
      content: [
        { content: sampleClip, contentType: 'video', caption: 'The shop in the morning.' },
        { content: plantPicture, contentType: 'image', caption: 'It has seen every one of them.' },
        { content: 'audio/achievement.mp3', contentType: 'audio', caption: 'And this is how a good day ends.' },
      ],
    },
  ],
  full: {
    title: 'Drei Minuten, die Sie vor der Sicherheitsbegehung ansehen sollten',
    content: [
      { content: extinguisherPicture, contentType: 'image', caption: paragraph(3) },
      { content: sampleClip, contentType: 'video', caption: paragraph(3) },
      { content: 'audio/achievement.mp3', contentType: 'audio', caption: paragraph(3) },
    ],
  },
});
