import type { Reducer } from '@reduxjs/toolkit';
import type { FeatureCode } from '@/core/feature';
import { type Action, actionCreator } from '@/core/store/actions';
import type { RootState } from '@/core/store/state';
import { features } from './features';

type Intersection<Union> = (Union extends unknown ? (part: Union) => void : never) extends (whole: infer Whole) => void
  ? Whole
  : never;

type FeatureSlices = Intersection<NonNullable<(typeof features)[number]['slices']>>;

type Slices = Record<string, object>;

const initial: Slices = {};
for (const { slices = {} } of features) {
  for (const [name, slice] of Object.entries<object>(slices))
    initial[name] = name in initial ? { ...initial[name], ...slice } : slice;
}

type Reducers = { [name: string]: Reducer | Reducers };

/** A slice that features share has a reducer for each part. What has no reducer keeps its value. */
function reduce<Value>(value: Value, action: Action, reducer?: Reducer | Reducers): Value {
  if (!reducer) return value;
  if (typeof reducer === 'function') return reducer(value, action);
  let changed = value;
  for (const [name, partReducer] of Object.entries(reducer)) {
    const part = value[name as keyof Value];
    const next = reduce(part, action, partReducer);
    if (next !== part) changed = { ...changed, [name]: next };
  }
  return changed;
}

const reducers: Reducers = {};

export function addReducers(added: FeatureCode['reducers'] = {}): void {
  for (const [name, reducer] of Object.entries<Reducer | Reducers>(added as Reducers))
    reducers[name] = typeof reducer === 'function' ? reducer : { ...(reducers[name] as Reducers), ...reducer };
}

/** Does not compile while a slice, or a part of one, has no initial value. */
void (initial as FeatureSlices satisfies Pick<RootState, keyof FeatureSlices>);

/** The reducers of all slices that features own. */
export const featureReducers = Object.fromEntries(
  Object.entries(initial).map(([name, slice]) => [
    name,
    (state = slice, action: Action) => reduce(state, action, reducers[name]),
  ]),
) as unknown as { [Name in keyof FeatureSlices]: Reducer<RootState[Name]> };

/** The code of a feature has loaded. `missed` holds the actions of this session that came before it. */
export const featureArrived = actionCreator('FEATURE_ARRIVED', (code: FeatureCode, missed: Action[]) => ({
  code,
  missed,
}));

/** Runs the missed actions through the reducers of a feature that has just loaded. */
export const catchUp = <State>(state: State, { payload }: ReturnType<typeof featureArrived>): State =>
  payload.missed.reduce((current, action) => reduce(current, action, payload.code.reducers as Reducers), state);
