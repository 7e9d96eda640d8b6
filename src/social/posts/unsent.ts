import type { ActionReducerMapBuilder } from '@reduxjs/toolkit';
import { describeFailure, type KsErrorResponse } from '@/core/requests/errors';
import type { Outcome } from '@/core/requests/loads';
import type { Action } from '@/core/store/actions';
import type { PostMedia } from './records';
import type { PostsState } from './state';

/** What the learner has written and the back end has not taken. It is there again when they come back to its place. */
export type Unsent = {
  content: string;
  media: PostMedia[];
  isSaving: boolean;
  /** Why it was not taken; "" as long as it was not sent. */
  error: string;
};

/** Where something is written. */
export const placeOf = {
  post: (activityId: string) => `post ${activityId}`,
  edit: (postId: string) => `edit ${postId}`,
  comment: (postId: string) => `comment ${postId}`,
};

/** Keeps what a load sends until the back end has taken it. `read` tells what that is. */
export function followSending<Asked, State extends PostsState>(
  on: ActionReducerMapBuilder<State>,
  { type }: { type: string } & ((...args: never[]) => { payload: Asked }),
  read: (asked: Asked) => { place: string; content: string; media?: PostMedia[] },
): void {
  const isOf =
    <Payload>(suffix: string) =>
    (action: Action): action is Outcome<string, Asked, Payload> =>
      action.type === type + suffix;
  on.addMatcher(isOf<Asked>(''), ({ unsent }, { payload }) => {
    const { place, content, media = [] } = read(payload);
    unsent[place] = { content, media, isSaving: true, error: '' };
  });
  on.addMatcher(isOf('_SUCCESS'), ({ unsent }, { askedFor }) => {
    delete unsent[read(askedFor).place];
  });
  on.addMatcher(isOf<KsErrorResponse | undefined>('_FAILURE'), ({ unsent }, { payload, askedFor }) => {
    const { place, content, media = [] } = read(askedFor);
    unsent[place] = { content, media, isSaving: false, error: describeFailure(payload).message };
  });
}
