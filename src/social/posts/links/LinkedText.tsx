import { LinkifyIt } from 'linkify-it';
import type { ReactNode } from 'react';
import { LinkRenderer, TextLink } from './LinkRenderer';

/** Also finds what people write without its scheme: "example.com/calm". */
const detector = new LinkifyIt({ fuzzyLink: true });

/** Looking for links takes time with the square of a word's length. Nobody writes a longer address. */
const LONGEST_WORD = 2000;

/**
 * People forget the blank behind a full stop, "She left.So I called": no address that they write without its beginning goes on
 * with a capital. Names in e-mail addresses and paths may.
 */
function withSentencesApart(word: string): string {
  if (/:\/\/|www\./i.test(word)) return word;
  const start = word.lastIndexOf('@') + 1;
  const host = /^[^/?#]*/.exec(word.slice(start))?.[0] ?? '';
  return word.slice(0, start) + host.replace(/\.(?=\p{Lu})/gu, ' ') + word.slice(start + host.length);
}

/** As long as the word itself, so that each link is found in its place. */
const readable = (word: string) => (word.length > LONGEST_WORD ? ' '.repeat(word.length) : withSentencesApart(word));

const findLinks = (text: string) => detector.match(text.replace(/\S+/g, readable)) ?? [];

type LinkedTextProps = {
  /** For text that is cut off after a few lines: links stay links, and no players are embedded. */
  isBrief?: boolean;
  children: string;
};

/** What a person has written. The addresses in it can be opened. */
export function LinkedText({ isBrief, children: text }: LinkedTextProps) {
  const parts: ReactNode[] = [];
  let end = 0;
  for (const { index, lastIndex, url, text: found } of findLinks(text)) {
    const link = isBrief ? (
      <TextLink key={index} href={url}>
        {found}
      </TextLink>
    ) : (
      LinkRenderer(url, found, index)
    );
    parts.push(text.slice(end, index), link);
    end = lastIndex;
  }
  return [...parts, text.slice(end)];
}
