/** Brings whether a new release has taken the place of this one, whose code may be gone. */
type Prepare = () => Promise<boolean>;

/** Loads what a learner needs before they are let in. */
export let prepareForLearner: Prepare = async () => false;

/** The app knows the features, and says how they load. */
export function setPreparation(prepare: Prepare): void {
  prepareForLearner = prepare;
}
