import type { PlayerContext, SlideStarInfo } from '@slides/messages';
import { generateGuid } from '@slides/utilities';

/** The learner's standing in this run of the lesson. */
export interface PlayerSession {
  /** By slide id, or by page where a host sends a list. Stars move while the lesson plays. */
  stars: Record<string, SlideStarInfo> | SlideStarInfo[];
  alreadyCompleted?: boolean;
  attempt?: string;
  sessionId: string;
}

export function createSession(context: PlayerContext | undefined): PlayerSession {
  const { stars = {}, alreadyCompleted, attempt } = context?.slidedeck ?? {};
  return { stars, alreadyCompleted, attempt, sessionId: generateGuid() };
}
