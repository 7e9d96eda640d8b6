import { Fragment, type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { withoutRepeats } from '@/core/requests/pages';

type EndlessListProps<Item> = {
  /** As the pages brought them, one page after another. What came twice shows once. */
  items: readonly Item[];
  pageSize: number;
  /** Where the items don't tell it, because the list holds more than its pages have brought. */
  nextPage?: number;
  /** Asks for a page; the first one is 1, and belongs to whoever opens the screen. */
  loadPage: (page: number) => void;
  /** Whether there are more than the items held, as far as is known. */
  hasMore: boolean;
  isLoading: boolean;
  /** The last page did not come. It is asked for again when the learner scrolls on. */
  hasFailed?: boolean;
  /** The element that scrolls. */
  scrollElement: HTMLElement | null;
  /** How many pixels before the end more is asked for. */
  threshold?: number;
  /** Draws an item: a component in `memo`, so that a page costs no more after a thousand items than at first. */
  children: (item: Item) => ReactNode;
};

const isNearEnd = ({ scrollHeight, scrollTop, clientHeight }: HTMLElement, threshold: number) =>
  scrollHeight - scrollTop - clientHeight < threshold;

/** A list that grows as the learner comes to its end. */
export function EndlessList<Item extends { id: string | number }>({
  items,
  pageSize,
  nextPage = Math.floor(items.length / pageSize) + 1,
  loadPage,
  hasMore,
  isLoading,
  hasFailed = false,
  scrollElement,
  threshold = 250,
  children,
}: EndlessListProps<Item>) {
  const held = [nextPage, items.length, items[0]?.id, items.at(-1)?.id].join();
  /** What was held when more was asked for: as long as it stays the same, nothing has come. */
  const askedWith = useRef('');

  const loadMore = useEffectEvent((isScrolled: boolean) => {
    if (!scrollElement || !items.length || !hasMore || isLoading || !isNearEnd(scrollElement, threshold)) return;
    if (hasFailed ? !isScrolled : askedWith.current === held) return;
    askedWith.current = held;
    loadPage(nextPage);
  });

  useEffect(() => {
    const followScroll = () => loadMore(true);
    scrollElement?.addEventListener('scroll', followScroll, { passive: true });
    return () => scrollElement?.removeEventListener('scroll', followScroll);
  }, [scrollElement]);

  // A page may leave room for the next one.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page has come, or the list is another one
  useEffect(() => {
    // A list that is loaded anew holds what it held at first.
    if (hasFailed || askedWith.current !== held) askedWith.current = '';
    loadMore(false);
  }, [scrollElement, held, isLoading, hasMore, hasFailed]);

  return withoutRepeats(items).map((item) => <Fragment key={item.id}>{children(item)}</Fragment>);
}
