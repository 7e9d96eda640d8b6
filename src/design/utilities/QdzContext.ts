import { createContext, useContext } from 'react';

/** What a platform that hosts the app may take over from it. False says that it did not. */
const noHost = {
  openWebview: (_path: string): boolean => false,
  closeWebview: (): boolean => false,
  openAICreateMenu: (): boolean => false,
  handleOpenWebviewClick: (): object => ({}),
  shareLink: (): object => ({}),
  shareQRCode: (): object => ({}),
};

export const QdzContext = createContext<typeof noHost | undefined>(noHost);

/** Cards offer their address to the host first, and navigate themselves when it declines. */
export function useQdzContext() {
  const host = useContext(QdzContext);
  if (!host) throw new Error('no qdz context provided');
  return host;
}
