/*
 * Declares the YouTube slide type with its fields, an example and a full record. Besides the
 * shared fields it has a start and an end in seconds, which the view turns into the start and end
 * parameters of the player's address. endTime has no default, so unless it is filled in, no end is
 * sent.
 */
import { doneText } from '../fields';
import { slideType } from '../model';
import { embedFields } from '../videoFields';

export const youtubeVideoEmbed = slideType({
  title: 'youtube-video-embed',
  display: 'YouTube',
  category: 'Content',
  description: 'Embed a video from YouTube',
  features: { social: true, online: true },
  model: {
    title: { type: 'html' },
    videoId: {
      type: 'string',
      display: 'YouTube Video ID',
      help: 'The ID is the part of the video address after the equals sign. eg.\u00a0For https://www.youtube.com/watch?v=abcdefghijk the ID is abcdefghijk\n',
    },
    ...embedFields,
    startTime: {
      type: 'int',
      default: 0,
      display: 'Start Time',
      help: 'When playing the video, jump ahead to the time specified (in seconds).\n',
    },
    endTime: {
      type: 'int',
      display: 'End Time',
      help: 'When playing the video, finish at the time specified (in seconds).\n',
    },
    doneText,
  },
  examples: [{ subtype: 'youtube-video-embed', videoId: 'abcdefghijk' }],
  full: { title: 'Sicherheitsrundgang', videoId: 'abcdefghijk', showSkipButton: true },
});
