/** A medium of a service outside, as the service's own player shows it. */
export type EmbeddedMediaSource = {
  service: string;
  /** The player's page. */
  address: string;
  /** A still picture, where the service keeps it at an address that is known. */
  preview?: string;
};

type Service = {
  service: string;
  /** Where the service shows a medium, without the scheme. What it captures is all that the player is told. */
  pattern: RegExp;
  address: (id: string) => string;
  preview?: (id: string) => string;
};

/** Twitch plays only if `parent` names the host of the page around the player. */
const twitchPlayer = (kind: 'video' | 'channel') => (id: string) =>
  `https://player.twitch.tv/?${kind}=${id}&parent=${location.hostname}&autoplay=false`;

const youtube = {
  service: 'YouTube',
  address: (id: string) => `https://www.youtube.com/embed/${id}`,
  preview: (id: string) => `https://img.youtube.com/vi/${id}/hqdefault.jpg`,
};
const vimeo = { service: 'Vimeo', address: (id: string) => `https://player.vimeo.com/video/${id}` };
const dailymotion = {
  service: 'Dailymotion',
  address: (id: string) => `https://www.dailymotion.com/embed/video/${id}`,
  preview: (id: string) => `https://www.dailymotion.com/thumbnail/video/${id}`,
};

const services: Service[] = [
  { ...youtube, pattern: /^(?:\w+\.)?youtube\.com\/(?:watch\?(?:.*&)?v=|(?:embed|live|shorts|v)\/)([\w-]+)/ },
  { ...youtube, pattern: /^youtu\.be\/([\w-]+)/ },
  {
    service: 'SoundCloud',
    pattern: /^(?:\w+\.)?soundcloud\.com\/([\w-]+(?:\/[\w-]+)+)/,
    address: (track) =>
      `https://w.soundcloud.com/player/?url=${encodeURIComponent(`https://soundcloud.com/${track}`)}&visual=true`,
  },
  // An unlisted video needs the key that its address ends with.
  { ...vimeo, pattern: /^(?:\w+\.)?vimeo\.com\/(\d+\/\w+)/, address: (id) => vimeo.address(id.replace('/', '?h=')) },
  { ...vimeo, pattern: /^(?:\w+\.)?vimeo\.com\/(?:[\w-]+\/)*(\d+)/ },
  { service: 'Twitch', pattern: /^(?:\w+\.)?twitch\.tv\/videos\/(\d+)/, address: twitchPlayer('video') },
  { service: 'Twitch', pattern: /^(?:(?:www|m)\.)?twitch\.tv\/(\w+)\/?$/, address: twitchPlayer('channel') },
  {
    service: 'Streamable',
    pattern: /^(?:\w+\.)?streamable\.com\/(?:e\/)?(\w+)/,
    address: (id) => `https://streamable.com/e/${id}`,
  },
  { ...dailymotion, pattern: /^(?:\w+\.)?dailymotion\.com\/(?:embed\/)?video\/(\w+)/ },
  { ...dailymotion, pattern: /^dai\.ly\/(\w+)/ },
  {
    service: 'Mixcloud',
    pattern: /^(?:\w+\.)?mixcloud\.com\/([\w-]+\/[\w-]+)/,
    address: (show) => `https://www.mixcloud.com/widget/iframe/?feed=${encodeURIComponent(`/${show}/`)}`,
  },
];

/** The medium that an address leads to, if a service plays it on other pages. */
export function findEmbeddedMedia(href: string): EmbeddedMediaSource | undefined {
  const place = /^https?:\/\/(.+)/i.exec(href)?.[1] ?? '';
  for (const { service, pattern, address, preview } of services) {
    const id = pattern.exec(place)?.[1];
    if (id) return { service, address: address(id), preview: preview?.(id) };
  }
  return undefined;
}
