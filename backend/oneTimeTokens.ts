import { randomUUID } from 'node:crypto';
import type { Learner } from './learners';

type Purpose = 'sign-on' | 'new password';

const LIFETIME = 60 * 60_000;

const tokens = new Map<string, { learner: Learner; purpose: Purpose; expiry: number }>();

export function createOneTimeToken(learner: Learner, purpose: Purpose): string {
  const value = randomUUID();
  tokens.set(value, { learner, purpose, expiry: Date.now() + LIFETIME });
  return value;
}

/** Who may do what the token is for. The caller ends it with its use. */
export function findByOneTimeToken(value: string, purpose: Purpose): Learner | undefined {
  const token = tokens.get(value);
  return token?.purpose === purpose && token.expiry > Date.now() ? token.learner : undefined;
}

export const endOneTimeToken = (value: string) => tokens.delete(value);
