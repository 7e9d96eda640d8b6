/*
 * Shows a button for each network and opens that network's sharing page in a small window. The
 * opened window is kept in state, which starts an effect that looks twice a second whether it has
 * been closed and then calls `onClose`.
 */
import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';
import type { IconProps } from '../icons/BaseIcon';
import { SocialFacebookIcon, SocialLinkedinIcon, SocialTwitterIcon } from '../icons/icons';
import { Typography } from '../primitives/Typography';
import type { ColorName } from '../theme/palettes';
import * as styles from './sharing.css';

type Network = {
  name: string;
  Icon: ComponentType<IconProps>;
  color: ColorName;
  /** Its own page for sharing, and what that calls the link and the words. */
  page: string;
  link: string;
  words: string;
};

const networks: Network[] = [
  {
    name: 'Facebook',
    Icon: SocialFacebookIcon,
    color: 'facebook',
    page: 'https://www.facebook.com/sharer/sharer.php',
    link: 'u',
    words: 'quote',
  },
  {
    name: 'Twitter',
    Icon: SocialTwitterIcon,
    color: 'twitter',
    page: 'https://twitter.com/intent/tweet',
    link: 'url',
    words: 'text',
  },
  {
    name: 'LinkedIn',
    Icon: SocialLinkedinIcon,
    color: 'linkedIn',
    page: 'https://www.linkedin.com/shareArticle?mini=true',
    link: 'url',
    words: 'summary',
  },
];

/**
 * Setting parameters through `URL` encodes the values and keeps a query the page already has:
 * LinkedIn gets `?mini=true&url=…&summary=…`.
 */
function shareAddress({ page, link, words }: Network, url: string, message: string): string {
  const address = new URL(page);
  address.searchParams.set(link, url);
  address.searchParams.set(words, message);
  return address.href;
}

type ShareNetworksProps = {
  url: string;
  message: string;
  /** The learner has closed a network's window. */
  onClose: () => void;
};

/** Opens a link in a network's own window for sharing. */
export function ShareNetworks({ url, message, onClose }: ShareNetworksProps) {
  // State and not a ref, since the effect below must run again when a window is opened.
  const [shareWindow, setShareWindow] = useState<Window | null>(null);
  // Calls the latest `onClose` without being a dependency, so a parent that passes a new function
  // on each render doesn't restart the interval.
  const close = useEffectEvent(onClose);
  useEffect(() => {
    // Null before the first press, and also when the browser has blocked the window.
    if (!shareWindow) return;
    // A window of another site doesn't say when it closes.
    const timer = setInterval(() => shareWindow.closed && close(), 500);
    return () => clearInterval(timer);
  }, [shareWindow]);

  const share = (network: Network) => {
    // Opened directly in the click, as browsers tend to block windows that no user action has
    // asked for.
    const opened = window.open(shareAddress(network, url, message), '_blank', 'width=600,height=560');
    // Cuts the other page's way back to the app. The `noopener` feature would do so too, but then
    // `window.open` returns null and there would be nothing to watch.
    if (opened) opened.opener = null;
    setShareWindow(opened);
  };
  return (
    <div className={styles.networks}>
      {networks.map((network) => (
        <button key={network.name} type="button" className={styles.network} onClick={() => share(network)}>
          <network.Icon width={48} height={48} color={network.color} />
          <Typography variant="subtext" color="textMuted">
            {network.name}
          </Typography>
        </button>
      ))}
    </div>
  );
}
