import { createHash, randomUUID } from 'node:crypto';
import type { SampleSettings, SampleUser } from './organisation/users';
import { sampleLearners } from './organisation/users';

/** A learner as the back end knows them. What a feature keeps about a learner stands with the feature: `perLearner`. */
export type Learner = {
  username: string;
  password: string;
  user: SampleUser;
  /** Why the learner can't sign in, as the code of the refusal. */
  refusal?: 'AccountLocked' | 'EmailVerificationPending';
  /** Has an invitation, but is not registered yet. */
  isInvited?: boolean;
  /** Signs in with the identity provider of this company. */
  companyId?: string;
};

const learners = new Map<string, Learner>();
const holders = new Map<string, Learner>();

const nameKey = (username: string) => username.trim().toLowerCase();

export const findLearner = (username: string) => learners.get(nameKey(username));

export const findTokenHolder = (token: string) => holders.get(token);

export function addLearner(learner: Learner): Learner {
  learners.set(nameKey(learner.username), learner);
  return learner;
}

export type UserChanges = Partial<Omit<SampleUser, 'ks'>> & { ks?: Partial<SampleSettings> };

/** A copy of a sample learner under a name of its own, so that tests side by side do not meet. */
export function cloneLearner(like: string, changes: UserChanges = {}): Learner {
  const model = findLearner(like);
  if (!model) throw new Error(`No sample learner "${like}"`);
  const id = randomUUID();
  const username = `${id.slice(0, 8)}.${model.username}`;
  const record = structuredClone(model.user);
  const ks = { ...record.ks, ...changes.ks };
  const user = { ...record, name: username, email: username, ...changes, id, ks };
  return addLearner({ ...model, username, user });
}

/** Credentials stay valid when the back end starts again, so that live reload does not sign anybody out. */
export function tokenOf(learner: Learner, type: 'AccessToken' | 'CampusToken'): string {
  const token = createHash('sha256').update(`${type}:${learner.username}:${learner.password}`).digest('hex');
  holders.set(token, learner);
  return token;
}

const MINUTE = 60;
const DAY = 24 * 60 * MINUTE;

/** What every reply that signs a learner in carries as its `tokens`. */
export const loginTokens = (learner: Learner) => [
  { type: 'AccessToken', value: tokenOf(learner, 'AccessToken'), expiresInSeconds: 15 * MINUTE },
  { type: 'CampusToken', value: tokenOf(learner, 'CampusToken'), expiresInSeconds: 30 * DAY },
];

export const revokeTokens = (learner: Learner) => {
  for (const [token, holder] of holders) if (holder === learner) holders.delete(token);
};

/** What a feature keeps for each learner: made on first use, gone with the back end. */
export function perLearner<T>(create: (learner: Learner) => T): (learner: Learner) => T {
  const kept = new WeakMap<Learner, T>();
  return (learner) => {
    const value = kept.get(learner) ?? create(learner);
    kept.set(learner, value);
    return value;
  };
}

for (const sample of sampleLearners as Learner[]) {
  const learner = addLearner(sample);
  tokenOf(learner, 'AccessToken');
  tokenOf(learner, 'CampusToken');
}
