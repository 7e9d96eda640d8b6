import { LinkifyIt } from 'linkify-it';
import type { ReactNode } from 'react';
import { LinkRenderer, TextLink } from './LinkRenderer';

/** Also finds what people write without its scheme: "example.com/calm". */
const detector = new LinkifyIt({ fuzzyLink: true });

/** Looking for links takes time with the square of a word's length. Nobody writes a longer address. */
const LONGEST_WORD = 2000;

const findLinks = (text: string) =>
  detector.match(text.replace(/\S+/g, (word) => (word.length > LONGEST_WORD ? ' '.repeat(word.length) : word))) ?? [];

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
