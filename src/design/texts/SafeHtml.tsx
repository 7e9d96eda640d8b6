import { plainText } from '@slides/text';
import { type ElementType, useEffect, useMemo, useState } from 'react';
import { retryPromise } from '@/core/lazyWithRetry';

type Sanitize = (markup: string) => string;

let loaded: Sanitize | undefined;

/** The sanitiser, as soon as it has loaded. */
function useSanitizer(): Sanitize | undefined {
  const [sanitize, setSanitize] = useState(() => loaded);
  useEffect(() => {
    if (sanitize) return;
    let isGone = false;
    retryPromise(() => import('./sanitizeHtml')).then(
      (module) => {
        loaded = module.sanitizeHtml;
        if (!isGone) setSanitize(() => module.sanitizeHtml);
      },
      // The plain words stay.
      () => undefined,
    );
    return () => {
      isGone = true;
    };
  }, [sanitize]);
  return sanitize;
}

type SafeHtmlProps = { html: string; as?: ElementType; className?: string };

/** Markup from outside: server texts and the words of other learners. Until it is cleaned it shows as plain text. */
export function SafeHtml({ html, as: Element = 'span', className }: SafeHtmlProps) {
  const sanitize = useSanitizer();
  const content = useMemo(
    () => (sanitize ? { dangerouslySetInnerHTML: { __html: sanitize(html) } } : { children: plainText(html) }),
    [sanitize, html],
  );
  return <Element className={className} {...content} />;
}
