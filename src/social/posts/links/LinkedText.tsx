import { LinkifyIt } from 'linkify-it';
import type { ReactNode } from 'react';
import { LinkRenderer, TextLink } from './LinkRenderer';

/** Also finds what people write without its scheme: "example.com/calm". */
const detector = new LinkifyIt({ fuzzyLink: true });

type LinkedTextProps = {
  /** For text that is cut off after a few lines: links stay links, and no players are embedded. */
  isBrief?: boolean;
  children: string;
};

/** What a person has written. The addresses in it can be opened. */
export function LinkedText({ isBrief, children: text }: LinkedTextProps) {
  const parts: ReactNode[] = [];
  let end = 0;
  for (const { index, lastIndex, url, text: found } of detector.match(text) ?? []) {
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
