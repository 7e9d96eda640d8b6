export type Action<T extends string = string, P = unknown> = { type: T; payload: P };

/** An action without a payload has no `payload` key; a payload of null stays. */
export function createAction<T extends string, P = undefined>(type: T, payload?: P) {
  return (payload === undefined ? { type } : { type, payload }) as Action<T, P>;
}

/** An action creator that carries its `type`, so that reducers and workflows infer the payload from it. */
export function actionCreator<T extends string, A extends unknown[] = [], P = undefined>(
  type: T,
  payload?: (...args: A) => P,
) {
  return Object.assign((...args: A) => createAction(type, payload?.(...args)) as Action<T, P>, { type });
}

/** For reducers that add to what others do with an action: `on.addMatcher(isAction(creator), …)`. */
export const isAction =
  <A extends Action>(creator: ((...args: never[]) => A) & { type: string }) =>
  (action: Action): action is A =>
    action.type === creator.type;
