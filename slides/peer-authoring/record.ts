/*
 * Describes the video sharing slide: the wording an author may change and two samples of it. The
 * videos themselves are no field here, because the view requests them while the slide is shown.
 */
import { doneText } from '../fields';
import { slideType } from '../model';

/**
 * Unlike title and noMediaUploaded, buttonText is not marked as optional: it is the only content
 * of the button that starts an upload. The full sample uses long texts, which show how heading,
 * message and button take them.
 */
export const peerAuthoring = slideType({
  title: 'peer-authoring',
  display: 'Peer authoring',
  category: 'Content',
  description: 'Prompt learners to share videos and comment on others',
  features: { online: true, narration: false, stars: false },
  visible: true,
  help: 'This template enables learners to upload videos and leave comments. This preview is the initial screen that learners will view. Once a video(s) is uploaded, learners will be able to scroll through what their peers have contributed. </br></br>If you would like to view contributions, click <a href="/peer-authoring" style="font-weight: bold" >here</a>.\n',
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
  full: {
    title: 'Zeigen Sie uns Ihren sichersten Arbeitsplatz in höchstens dreißig Sekunden',
    noMediaUploaded: 'Noch hat niemand aus Ihrer Filiale ein Sicherheitsvideo hochgeladen. Fangen Sie doch an!',
    buttonText: 'Sicherheitsvideo hochladen und mit allen teilen',
  },
});
