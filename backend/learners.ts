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
  /** Stars for the first visit of a day. */
  dailyReward?: number;
  /** What is played in the star bar, where it is not spin to win. */
  game?: string;
  /** Has earned badges of which nobody has told them yet. */
  hasNewBadges?: boolean;
};

const MINUTE = 60;
const DAY = 24 * 60 * MINUTE;

/** How long each kind of credential is accepted, in seconds. */
const lifetimes = { AccessToken: 15 * MINUTE, CampusToken: 30 * DAY };

export type TokenType = keyof typeof lifetimes;

const learners = new Map<string, Learner>();
const tokens = new Map<string, { learner: Learner; type: TokenType; expiry: number }>();

const nameKey = (username: string) => username.trim().toLowerCase();

export const findLearner = (username: string) => learners.get(nameKey(username));

export function findTokenHolder(value: string): Learner | undefined {
  const token = tokens.get(value);
  return token && token.expiry > Date.now() ? token.learner : undefined;
}

function addLearner(learner: Learner): Learner {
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

/** Takes in who has just registered, with the settings of the sample learners. */
export function registerLearner(email: string, password: string, changes: UserChanges): Learner {
  const learner = cloneLearner('ada@example.com', { name: email, email, ...changes });
  learners.delete(nameKey(learner.username));
  return addLearner({ ...learner, username: email, password });
}

/** The long-lived credential is the same after a restart of the back end: live reload does not sign anybody out. */
const campusToken = ({ username, password }: Learner) =>
  createHash('sha256').update(`${username}:${password}`).digest('hex');

export function tokenOf(learner: Learner, type: TokenType): string {
  const value = type === 'CampusToken' ? campusToken(learner) : randomUUID();
  tokens.set(value, { learner, type, expiry: Date.now() + lifetimes[type] * 1000 });
  return value;
}

/** What every reply that signs a learner in carries as its `tokens`. */
export const loginTokens = (learner: Learner) =>
  (['AccessToken', 'CampusToken'] as const).map((type) => ({
    type,
    value: tokenOf(learner, type),
    expiresInSeconds: lifetimes[type],
  }));

/** Ends the learner's credentials of this kind before their time; without a kind, all. */
export function expireTokens(learner: Learner, type?: string): void {
  for (const [value, token] of tokens)
    if (token.learner === learner && (type ?? token.type) === token.type) tokens.delete(value);
}

/** The learner has deleted their account. */
export function removeLearner(learner: Learner): void {
  learners.delete(nameKey(learner.username));
  expireTokens(learner);
}

/** What a feature keeps for each learner: made on first use, gone with the back end. */
export function perLearner<T>(create: (learner: Learner) => T): (learner: Learner) => T {
  const kept = new WeakMap<Learner, T>();
  return (learner) => {
    const value = kept.get(learner) ?? create(learner);
    kept.set(learner, value);
    return value;
  };
}

for (const sample of sampleLearners as Learner[]) tokenOf(addLearner(sample), 'CampusToken');
