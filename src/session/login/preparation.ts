type Prepare = () => Promise<unknown>;

/** Loads what a learner needs before they are let in. */
export let prepareForLearner: Prepare = async () => undefined;

/** The app knows the features, and says how they load. */
export function setPreparation(prepare: Prepare): void {
  prepareForLearner = prepare;
}
