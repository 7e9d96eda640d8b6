/*
 * Declares the slide on which a learner uploads a video. The question's content becomes the
 * heading and the prompt becomes the text of the upload button. The slide is marked as not
 * visible, and the question's id is a hidden field.
 */
import { slideType } from '../model';

export const videoContribution = slideType({
  title: 'video-contribution',
  display: 'Video',
  category: 'Peer Learning',
  description: 'Video Upload',
  features: { social: true },
  visible: false,
  model: {
    question: { id: { type: 'uuid', hidden: true }, content: { type: 'html' } },
    prompt: { type: 'html', default: 'Choose a video to upload' },
  },
  examples: [
    {
      subtype: 'video-contribution',
      question: { id: '#GENUUID#', content: 'Contribute to peer learning by uploading a video' },
    },
  ],
  full: {
    question: {
      content:
        'Filmen Sie den Weg von Ihrem Arbeitsplatz zum Sammelplatz und erklären Sie dabei, welche Türen geschlossen bleiben müssen.',
    },
    prompt: 'Fluchtwegvideo auswählen und hochladen',
  },
});
