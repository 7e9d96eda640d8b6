import type { ReactNode } from 'react';
import { usePresence } from '@/design/motion/usePresence';
import { classNames } from '@/design/primitives/styleProps';
import { fading } from './forms.css';

type Props = { show: boolean; className?: string; children: ReactNode };

/** Fades its children in and out. */
export function FadeInOutBox({ show, className, children }: Props) {
  const { ref, isPresent, isLeaving } = usePresence<HTMLDivElement>(show);
  if (!isPresent) return null;
  return (
    <div ref={ref} inert={isLeaving} className={classNames(fading, className)}>
      {children}
    </div>
  );
}
