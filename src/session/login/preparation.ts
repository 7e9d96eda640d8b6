/** Brings whether a new release has taken the place of this one, whose code may be gone. */
type Prepare = () => Promise<boolean>;

let prepare: Prepare = async () => false;

/** The sign-in form may have been left open for days. */
export let isReplaced = false;

/** The app knows the features, and says how they load. */
export function setPreparation(load: Prepare): void {
  prepare = load;
}

/** Loads what a learner needs before they are let in. */
export async function prepareForLearner(): Promise<void> {
  isReplaced = await prepare();
}
