/*
 * Declares the slide with a grid of two to six videos, each with a picture, a title and a hidden
 * duration that starts at 0. `stream` and `doneText` are shared definitions, so a change to them
 * reaches other slides too.
 */
import { doneText } from '../fields';
import { samplePictures } from '../fullTexts';
import { slideType } from '../model';
import { lampPicture, mugPicture, sampleClip } from '../pictures';
import { stream } from '../videoFields';

/**
 * The long sample puts an undefined picture after at most five sample pictures, so its last tile
 * has none. Titles alternate by index: 0, 2 and 4 get the long one, 1, 3 and 5 the short one.
 */
export const videoCollection = slideType({
  title: 'video-collection',
  display: 'Video collection',
  category: 'Content',
  description: 'Show a grid of videos',
  features: { social: true },
  model: {
    title: { type: 'html' },
    videos: {
      type: [
        {
          url: { type: 'video', display: 'Video' },
          thumbnail: { type: 'image', help: 'Recommended size • 600 × 200px' },
          title: { type: 'html' },
          duration: { type: 'number', hidden: true, default: 0 },
        },
      ],
      min: 2,
      max: 6,
    },
    duration: { type: 'number', default: 0, hidden: true },
    stream,
    prompt: { type: 'text', default: 'Tap to view each video' },
    doneText,
  },
  examples: [
    {
      subtype: 'video-collection',
      title: 'Video Collection',
      videos: [
        { url: sampleClip, thumbnail: mugPicture, title: 'Opening' },
        { url: sampleClip, thumbnail: lampPicture, title: 'Closing' },
      ],
    },
  ],
  full: {
    title: 'Sechs Sicherheitsvideos, die Sie vor der nächsten Begehung gesehen haben sollten',
    videos: [...samplePictures.slice(0, 5), undefined].map((thumbnail, i) => ({
      url: sampleClip,
      thumbnail,
      title: i % 2 ? 'Feuerlöscher' : 'Gefährdungsbeurteilungen richtig schreiben und aufbewahren',
    })),
  },
});
