import { doneText } from '../fields';
import { slideType } from '../model';

export const peerAuthoring = slideType({
  title: 'peer-authoring',
  display: 'Peer authoring',
  category: 'Content',
  description: 'Prompt learners to share videos and comment on others',
  features: { online: true, narration: false, stars: false },
  visible: true,
  help: 'This slide lets learners upload videos and leave comments. The preview shows the first screen that learners see. Once videos are uploaded, learners can scroll through their peers’ contributions. <a href="/peer-authoring"><b>View contributions</b></a>',
  model: {
    title: { type: 'html', default: 'Peer Authoring', display: 'Slide title', required: false },
    noMediaUploaded: {
      type: 'html',
      default: 'No videos have been uploaded yet.',
      display: 'No media uploaded message',
      required: false,
    },
    buttonText: { type: 'html', default: 'Upload', display: 'Upload button label' },
    prompt: { type: 'html', default: 'Scroll to see more' },
    doneText,
  },
  examples: [{ subtype: 'peer-authoring', title: 'Peer Authoring', buttonText: 'Upload now' }],
});
