import { type ReactNode, useState } from 'react';
import { usePresence } from '@/design/motion/usePresence';
import { classNames } from '@/design/primitives/styleProps';
import { fading } from './forms.css';

type Props = { show: boolean; className?: string; children: ReactNode };

/** Fades its children in and out. What leaves keeps its words: by then the parent may have no reason or others to tell. */
export function FadeInOutBox({ show, className, children }: Props) {
  const { ref, isPresent, isLeaving } = usePresence<HTMLDivElement>(show);
  const [shown, setShown] = useState(children);
  if (show && shown !== children) setShown(children);
  if (!isPresent) return null;
  return (
    <div ref={ref} inert={isLeaving} className={classNames(fading, className)}>
      {shown}
    </div>
  );
}
