/*
 * Shows the row of buttons on a courseware card, chosen by the user's permissions and by the flags
 * of the caller. Permissions for one resource decide on the delete button and on a short label for
 * users who can neither publish nor delete. A click is kept from the card and then passed to the
 * handler that fits the resource.
 */
import { type MouseEvent, Suspense } from 'react';
import { useRouteParams } from '@/core/router/hooks';
import { useTranslate } from '@/core/texts/useTexts';
import { IconButton } from '../controls/Button';
import { CopyIcon, TrashIcon } from '../icons/icons';
import { Tooltip } from '../menus/Tooltip';
import { Typography } from '../primitives/Typography';
import * as styles from './landscapeCard.css';
import { PermissionResource, PermissionScope, useHasPermission } from './permissions';

export type CardActions = {
  id?: string;
  collectionId?: string;
  title?: string;
  showCopyCourse?: boolean;
  showDelete?: boolean;
  /**
   * The handlers don't decide which buttons are shown. Without its handler a button still appears,
   * and a click on it does nothing.
   */
  handleDeleteCourse?: (id?: string) => void;
  handleDeleteCourseCollection?: (collectionId: string | undefined, title: string, coursewareCount: number) => void;
  handleDuplicateCourse?: (id?: string, collectionId?: string) => void;
  coursewareCount?: number;
  resource: PermissionResource;
  resourceId?: string;
};

type ActionProps = { name: string; icon: typeof CopyIcon; onClick: () => void; testId: string };

/** The card around it takes no part in the click. */
const Action = ({ name, icon, onClick, testId }: ActionProps) => (
  <Tooltip content={name} size="xs" placement="bottom">
    <IconButton
      variant="transparent"
      size="xs"
      icon={icon}
      iconSize="sm"
      iconColor="currentcolor"
      aria-label={name}
      onClick={(event: MouseEvent) => {
        // A card may stand inside a link, and this keeps the browser from following it. Stopping
        // the event as well keeps the card's own click handler from running.
        event.preventDefault();
        event.stopPropagation();
        onClick();
      }}
      className={styles.action}
      testId={testId}
    />
  </Tooltip>
);

/**
 * A component of its own, so that the translation hook runs inside the Suspense boundary around
 * it. Should the texts still be loading and suspend, only this button is held back, not the row.
 */
function DeleteAction(props: Omit<ActionProps, 'name' | 'icon'>) {
  const { translate } = useTranslate('translation');
  return <Action name={String(translate('common.delete', {}))} icon={TrashIcon} {...props} />;
}

/** What a user may do with a piece of courseware, on its card. */
export function CoursewareCardActions({
  id,
  collectionId,
  title = '',
  showCopyCourse = false,
  showDelete = true,
  handleDeleteCourse,
  handleDeleteCourseCollection,
  handleDuplicateCourse,
  coursewareCount = 0,
  resource,
  resourceId,
}: CardActions) {
  const route = useRouteParams() as { collectionId?: string };
  const canPublish = useHasPermission({ resource, resourceId, scope: PermissionScope.PUBLISH });
  const canDelete = useHasPermission({ resource, resourceId, scope: PermissionScope.DELETE });
  const canEdit = useHasPermission({ resource, resourceId, scope: PermissionScope.EDIT });
  // A collection is removed by `collectionId`, and its handler also gets the title and the count.
  // Any other resource goes by `id` alone.
  const remove = () =>
    resource === PermissionResource.COURSE_COLLECTION
      ? handleDeleteCourseCollection?.(collectionId, title, coursewareCount)
      : handleDeleteCourse?.(id);
  // Takes the collection from the route, not from the `collectionId` prop. On a route without one
  // the handler gets just the id.
  const duplicate = () =>
    route.collectionId ? handleDuplicateCourse?.(id, route.collectionId) : handleDuplicateCourse?.(id);
  // The label depends on permissions alone: a user who may delete sees none, even where
  // `showDelete` is false and the button is missing.
  return (
    <div className={styles.actions}>
      {!canPublish && !canDelete && (
        <Typography variant="subtitle2" as="span" color="textMuted">
          {canEdit ? 'EDITABLE' : 'VIEW ONLY'}
        </Typography>
      )}
      {showCopyCourse && <Action name="Duplicate" icon={CopyIcon} onClick={duplicate} testId="cardDuplicateButton" />}
      {canDelete && showDelete && (
        <Suspense>
          <DeleteAction onClick={remove} testId="cardDeleteButton" />
        </Suspense>
      )}
    </div>
  );
}
