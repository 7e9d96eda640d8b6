import type { AttemptSlide } from '@/courseware/lessons/state';

/** Something without which the lesson can't succeed. */
export const isMissingPackage = ({ isRequiredForLessonCompletion, isCompleted }: AttemptSlide): boolean =>
  isRequiredForLessonCompletion === true && isCompleted !== true;
