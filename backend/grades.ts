/*
 * Keeps the state of each learner's submitted assessments and plays the assessor. No timer runs: a
 * waiting submission is graded when somebody asks for it after its minute is over. Reading a grade
 * can therefore store a new one, notify the learner and complete the activity.
 */
import { type AssessmentProgress, SubmissionStatus } from '@/social/assessments/state';
import type { PostComment } from '@/social/posts/records';
import { type Learner, perLearner } from './learners';
import { notify } from './notifications';
import { assessor } from './organisation/posts';
import { completeActivity, findActivity } from './postPaths';
import { hasCommented, isBy, postsOf } from './posts';

const MINUTE = 60_000;

type Grade = { status: SubmissionStatus; feedback?: PostComment; submittedAt: number };

const gradesOf = perLearner(() => new Map<string, Grade>());

/** Work that is handed in, or handed in again, waits for a grade. Earlier feedback stays. */
export function submit(learner: Learner, assessmentId: string): void {
  // Keeping the earlier feedback is what lets `gradeOf` tell a second submission from a first.
  const { feedback } = gradesOf(learner).get(assessmentId) ?? {};
  gradesOf(learner).set(assessmentId, { status: SubmissionStatus.SUBMITTED, feedback, submittedAt: Date.now() });
}

export function grade(learner: Learner, assessmentId: string, status: SubmissionStatus, content: string): void {
  const timestamp = new Date().toISOString();
  const feedback = { ...assessor, id: `grade-${timestamp}`, content, timestamp };
  // The time matters only while the status is SUBMITTED, so a graded entry can do with 0.
  gradesOf(learner).set(assessmentId, { status, feedback, submittedAt: 0 });
  const { title } = findActivity(assessmentId, 'Assessment');
  notify(learner, `Your submission for <strong>${title}</strong> has been graded.`, `/assignment/${assessmentId}`);
}

/** Grades work by itself after a minute: the first time as "Try Again", the second time as passed. */
export function gradeOf(learner: Learner, assessmentId: string): Grade | undefined {
  const current = gradesOf(learner).get(assessmentId);
  // Handed in at 12:00:00, work still waits at 12:00:59 and is graded by the first call from
  // 12:01:00 on. Work never handed in gives undefined.
  if (current?.status !== SubmissionStatus.SUBMITTED || Date.now() - current.submittedAt < MINUTE) return current;
  if (current.feedback) grade(learner, assessmentId, SubmissionStatus.PASSED, 'That is it. Thank you!');
  else grade(learner, assessmentId, SubmissionStatus.TRYAGAIN, 'A good beginning. Tell us how it ended, too.');
  // Read again, because `grade` has replaced the entry that `current` holds.
  return gradesOf(learner).get(assessmentId);
}

export function assessmentProgress(learner: Learner, id: string): AssessmentProgress {
  const progress = {
    status: gradeOf(learner, id)?.status ?? SubmissionStatus.NOSUBMISSION,
    postId: postsOf(id).find(isBy(learner))?.id,
    hasCommented: hasCommented(learner, id),
  };
  const isPassed = progress.status === SubmissionStatus.PASSED;
  // Passing is not enough where the assessment requires a comment: the activity is then completed
  // by the first call after both are there.
  if (isPassed && (progress.hasCommented || !findActivity(id, 'Assessment').commentRequired))
    completeActivity(learner, id);
  return progress;
}
