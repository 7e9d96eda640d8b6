/**
 * The root state. The core knows no feature: each feature adds the slices it owns from its own `state.ts`:
 *
 *     declare module '@/core/store/state' {
 *       interface RootState {
 *         star: StarState;
 *       }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it by declaration merging
export interface RootState {}
