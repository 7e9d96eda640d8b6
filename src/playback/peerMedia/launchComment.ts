type PeerVideo = { lessonId: string; slideId: string; videoId: string };

const none: PeerVideo = { lessonId: '', slideId: '', videoId: '' };

/** A notification asks for the comments on a learner's video. They open with its slide. */
export const LaunchComment = {
  openCommentWindow: false,
  ...none,
  setLaunchComment: (video: PeerVideo) => void Object.assign(LaunchComment, video, { openCommentWindow: true }),
  unsetAutoOpenComment: () => void Object.assign(LaunchComment, none, { openCommentWindow: false }),
};
