import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { end } from './GradualList.css';

/** How many are drawn at first, and with each step. */
const STEP = 25;

type EndProps = { as: 'div' | 'li'; onNear: () => void };

/** Is seen before the last item is. */
function End({ as: Element, onNear }: EndProps) {
  const ref = useRef<HTMLElement>(null);
  const follow = useEffectEvent((entries: IntersectionObserverEntry[]) => {
    if (entries.some(({ isIntersecting }) => isIntersecting)) onNear();
  });
  useEffect(() => {
    const observer = new IntersectionObserver((entries) => follow(entries));
    if (ref.current) observer.observe(ref.current);
    return () => observer.disconnect();
  }, []);
  return <Element ref={ref as never} className={end} aria-hidden />;
}

type GradualListProps<Item> = {
  /** What the list is made of. */
  as?: 'div' | 'li';
  items: readonly Item[];
  children: (item: Item, index: number) => ReactNode;
};

/** A list that is known as a whole, however long: it draws more as the learner comes to the end of what is drawn. */
export function GradualList<Item>({ as = 'div', items, children }: GradualListProps<Item>) {
  const [count, setCount] = useState(STEP);
  return (
    <>
      {items.slice(0, count).map(children)}
      {count < items.length && <End key={count} as={as} onNear={() => setCount(count + STEP)} />}
    </>
  );
}
