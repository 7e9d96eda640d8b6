import type { AttemptSlide, Lesson } from '@/courseware/lessons/state';

/** Something without which the lesson can't succeed. */
export const isMissingPackage = ({ isRequiredForLessonCompletion, isCompleted }: AttemptSlide): boolean =>
  isRequiredForLessonCompletion === true && isCompleted !== true;

/** Where its score is good enough, that is what a lesson may still lack. */
export const needsPackage = ({ configuration }: Lesson): boolean =>
  configuration.slides.some(
    ({ type, data }) => (type === 'aicc' || type === 'scorm') && data.isRequiredForLessonCompletion !== false,
  );
