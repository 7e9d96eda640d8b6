import type { PellumPlayer } from './PellumPlayer';

const players = new Map<string, PellumPlayer>();

/** The players that run, by what they play. */
export const playerRegistry = {
  hasPlayer: (id: string) => players.has(id),
  getPlayer(id: string): PellumPlayer {
    const player = players.get(id);
    if (!player) throw new Error(`cannot find pellum lesson player for id: ${id}`);
    return player;
  },
  setPlayer: (id: string, player: PellumPlayer) => void players.set(id, player),
  /** The last run may still be on its way out. */
  async untilClosed(id: string): Promise<void> {
    await players.get(id)?.closing;
  },
  /** Another run may have taken its place. */
  deletePlayer(player: PellumPlayer): void {
    if (players.get(player.id) === player) players.delete(player.id);
  },
};
