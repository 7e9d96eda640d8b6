import type { ActivityType } from '@/courseware/lessons/state';
import { closureOf, useClosure } from '@/courseware/lockedDialog/closures';
import { DetailPlaceholderLabel } from '@/design/primitives/containers';

type ActivityPlaceholderProps = { id: string; type: ActivityType; label: string };

/** Stands beside an activity of which nothing is open. One that is closed says itself why. */
export const ActivityPlaceholder = ({ id, type, label }: ActivityPlaceholderProps) =>
  useClosure(closureOf.activity(id, type)) ? null : <DetailPlaceholderLabel label={label} />;
