/*
 * Declares the slide with a single video, its playback options and its texts. Autoplay and
 * autoprogress are both off by default, so an author has to choose them. `stream` and `doneText`
 * are the same definitions that the video collection uses, so a change to them affects both
 * slides.
 */
import { doneText } from '../fields';
import { slideType } from '../model';
import { sampleClip } from '../pictures';
import { showSkipButton, stream } from '../videoFields';

/**
 * The long sample sets only the title and the skip button; it names no video of its own.
 */
export const video = slideType({
  title: 'video',
  display: 'Single video',
  category: 'Content',
  description: 'Show a single video',
  features: { social: true },
  links: { academy: '/academy/slides/video' },
  model: {
    title: { type: 'html', default: 'Video' },
    url: { type: 'video', default: sampleClip, display: 'Video' },
    duration: { type: 'number', default: 0, hidden: true },
    streamUrl: { type: 'string', hidden: true },
    stream,
    autoplay: {
      type: 'boolean',
      default: false,
      display: 'Auto Play',
      help: 'Start playing the video automatically when the learner views the slide.\n',
    },
    autoprogress: {
      type: 'boolean',
      default: false,
      display: 'Auto Progress',
      help: 'Continue to the next slide once this video is over.\n',
    },
    prompt: { type: 'text', default: 'Watch the video to continue' },
    showSkipButton,
    doneText,
  },
  full: { title: 'Sicherheitsrundgang durch die Filiale', showSkipButton: true },
});
