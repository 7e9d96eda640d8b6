/** The network service of phones. It can't tell the kind of a mobile network, and tells the document alone of a change. */
export function publishNetwork(): void {
  const isOnline = Object.getOwnPropertyDescriptor(Navigator.prototype, 'onLine')?.get?.bind(navigator);
  const connection = {
    get type() {
      return isOnline?.() ? 'unknown' : 'none';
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
