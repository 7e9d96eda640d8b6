/*
 * Declares the Vimeo slide type with its fields, an example and a full record. The shared fields
 * come from embedFields, so a change there also changes the YouTube slide.
 */
import { doneText } from '../fields';
import { slideType } from '../model';
import { embedFields } from '../videoFields';

/**
 * videoId holds the bare number, because the view puts it behind a fixed address.
 */
export const vimeoVideoEmbed = slideType({
  title: 'vimeo-video-embed',
  display: 'Vimeo',
  category: 'Content',
  description: 'Embed a video from Vimeo',
  features: { social: true, online: true },
  model: {
    title: { type: 'html' },
    videoId: {
      type: 'string',
      display: 'Video ID',
      help: 'Use the “share” option of the video to find its ID, the number at the end of the address. eg.\u00a0https://vimeo.com/123456789\n',
    },
    ...embedFields,
    doneText,
  },
  examples: [{ subtype: 'vimeo', videoId: '123456789' }],
  full: { title: 'Sicherheitsrundgang', videoId: '123456789', showSkipButton: true },
});
