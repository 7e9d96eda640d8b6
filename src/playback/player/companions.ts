import type { IFrameBridge } from './IFrameBridge';

/** What another feature adds to each player, such as the comments on slides. It lives as long as the player. */
export type PlayerCompanion = { activate: (frame: IFrameBridge, id: string) => void; deactivate: () => void };

const companions: (() => PlayerCompanion)[] = [];

export const addPlayerCompanion = (create: () => PlayerCompanion) => void companions.push(create);

export const createCompanions = () => companions.map((create) => create());
