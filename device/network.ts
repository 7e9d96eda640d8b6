/** What the phone is connected by. Of some mobile networks it only knows that they are "unknown". */
const KEY = 'device:network';

/** The network service of phones. It tells the document alone of a change. */
export function publishNetwork(): void {
  const isOnline = Object.getOwnPropertyDescriptor(Navigator.prototype, 'onLine')?.get?.bind(navigator);
  const connection = {
    get type() {
      return isOnline?.() ? (localStorage.getItem(KEY) ?? 'wifi') : 'none';
    },
  };
  Object.defineProperty(navigator, 'connection', { value: connection, configurable: true });
  for (const name of ['online', 'offline'])
    window.addEventListener(
      name,
      (event) => {
        // Only the browser's own; the app passes on what the document hears.
        if (!event.isTrusted) return;
        event.stopImmediatePropagation();
        document.dispatchEvent(new Event(name));
      },
      { capture: true },
    );
}
