/*
 * Shows the locked dialog from the store and carries out the redirect that was stored with it. The
 * button and the closing of the dialog take different handlers, though closing often ends in the
 * same one. Each path closes the dialog last, after any navigation.
 */
import { useDispatch, useSelector } from 'react-redux';
import { createUrl, type RouteMatch } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { lockedDialogActions } from '@/courseware/lockedDialog/actions';
import { useQdzContext } from '@/design/utilities/QdzContext';
import { LockedContentDialog } from './LockedContentDialog';

/** Says for the whole app why something is locked, and leads where it can be unlocked. */
export function LockedContentDialogContainer() {
  const dispatch = useDispatch();
  const { isOpen, title, contentText, acceptText, redirectParams } = useSelector(
    ({ lockedDialog }: RootState) => lockedDialog,
  );
  const { openWebview } = useQdzContext();
  // Taken apart on each render, so the state has to hold a `redirectParams` object even while the
  // dialog is closed.
  const { shouldRedirect, redirectHomeFromBackdrop, routeName, params } = redirectParams;
  const close = () => dispatch(lockedDialogActions.closeLockedDialog());
  const accept = () => {
    // Without both the flag and a route name, accepting just closes the dialog.
    if (shouldRedirect && routeName) {
      const match = { routeName, params: params ?? {} } as RouteMatch;
      // The host platform may have a page of its own for it.
      if (!openWebview(createUrl(match))) __router.navigate(match.routeName, match.params);
    }
    close();
  };
  const dismiss = () => {
    // Closing without the button counts as accepting unless both flags are set, so it may also
    // lead to the stored route. Only with both does it go home instead.
    if (!shouldRedirect || !redirectHomeFromBackdrop) return accept();
    __router.navigate('home', {});
    close();
  };
  return (
    <LockedContentDialog
      isOpen={isOpen}
      title={title}
      contentText={contentText}
      acceptText={acceptText}
      onButtonClick={accept}
      onClose={dismiss}
    />
  );
}
