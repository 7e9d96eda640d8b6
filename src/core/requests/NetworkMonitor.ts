/*
 * Keeps a sliding window of the latest request times and compares their average with a threshold.
 * The store holds the last judgement, so a dispatch follows only when the new one differs.
 */
import { configActions } from '@/core/config/actions';
import { configSelectors } from '@/core/config/selectors';
import type { AppStore } from '@/core/store/createAppStore';

declare global {
  var __networkMonitor: NetworkMonitor | undefined;
}

const KEPT_LATENCIES = 10;
const SLOW_MS = 7000;

/** Judges the connection by how long the last requests took, and tells the store when its judgement changes. */
export class NetworkMonitor {
  networkLatencyMs: number[] = [];

  constructor(readonly store: Pick<AppStore, 'getState' | 'dispatch'>) {}

  addNetworkLatency(ms: number): void {
    this.networkLatencyMs = [...this.networkLatencyMs, ms].slice(-KEPT_LATENCIES);
    const isSlow = this.isSlowConnection();
    if (isSlow !== configSelectors.isSlowConnection(this.store.getState())) {
      this.store.dispatch(configActions.setIsSlowConnection(isSlow));
    }
  }

  isSlowConnection(): boolean {
    const total = this.networkLatencyMs.reduce((sum, ms) => sum + ms, 0);
    // Before the first measurement this is 0 / 0, which is `NaN`, and the comparison gives false.
    // Ten times that add up to 70000 count as slow.
    return total / this.networkLatencyMs.length >= SLOW_MS;
  }
}
