import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { end } from './GradualList.css';

/** How many are drawn at first, and with each step. */
const STEP = 50;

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

type GradualListProps = {
  /** What the list is made of. */
  as?: 'div' | 'li';
  /** One for each item. They cost little until they are drawn. */
  children: ReactNode[];
};

/** A list that is known as a whole, however long: it draws more as the learner comes to the end of what is drawn. */
export function GradualList({ as = 'div', children }: GradualListProps) {
  const [count, setCount] = useState(STEP);
  return (
    <>
      {children.slice(0, count)}
      {count < children.length && <End key={count} as={as} onNear={() => setCount(count + STEP)} />}
    </>
  );
}
