import createPurifier from 'dompurify';

/**
 * What organisations mark their words with. A body that the service has rendered already stays as it is. No sign looks far
 * for its end: a body may quote somebody who has filled a page with beginnings.
 */
const SIGNS: [sign: RegExp, markup: string][] = [
  [/\[([^\]]{1,500})\]\(([^()\s]{1,2000})\)/g, '<a href="$2">$1</a>'],
  [/\*\*(?=\S)(.{1,500}?)\*\*/g, '<strong>$1</strong>'],
  [/(^|[^\w*])([*_])(?=\S)(.{1,500}?)\2(?![\w*])/g, '$1<em>$3</em>'],
];

const isMarkup = (body: string) => /<\w/.test(body);

const fromMarkdown = (body: string) => SIGNS.reduce((text, [sign, markup]) => text.replace(sign, markup), body);

const purifier = createPurifier();

/** A few words with emphasis and links, which lead to web pages or to places in the app. */
export const renderBody = (body: string): string =>
  purifier.sanitize(isMarkup(body) ? body : fromMarkdown(body), {
    ALLOWED_TAGS: ['a', 'b', 'strong', 'i', 'em', 'code', 'br', 'p'],
    ALLOWED_ATTR: ['href'],
    ALLOWED_URI_REGEXP: /^(https?:\/\/|\/(?!\/))/i,
  });
