import { AppEventBus } from '@/core/eventBus';

type Handler = Parameters<typeof AppEventBus.on>[1];

const stops = new Map<string, () => void>();

/** One listener for each event in the whole app: whoever comes later takes over. */
export const eventManager = {
  listenTo(event: string, handler: Handler): void {
    eventManager.stopListening(event);
    stops.set(event, AppEventBus.on(event, handler));
  },
  listenToOnce(event: string, handler: Handler): void {
    eventManager.listenTo(event, (...args) => {
      eventManager.stopListening(event);
      handler(...args);
    });
  },
  stopListening(event: string): void {
    stops.get(event)?.();
    stops.delete(event);
  },
};
