/** Whether the learner has done all that a discussion asks for. */
export enum PostStatus {
  INCOMPLETE = 'Incomplete',
  COMPLETE = 'Complete',
}

/** Something that a learner has to do to complete a discussion or an assignment. */
export type CompletionTask = { text: string; completed: boolean };
