import type { ComponentPropsWithRef, MouseEvent } from 'react';

type Props = Omit<ComponentPropsWithRef<'a'>, 'href'> & {
  /** An address of the app: `routeUrls.course.create({ id })`. */
  to: string;
};

/** With these the learner asks the browser for another tab or a download. */
const isForBrowser = ({ button, metaKey, ctrlKey, shiftKey, altKey }: MouseEvent) =>
  button !== 0 || metaKey || ctrlKey || shiftKey || altKey;

/** A link inside the app. */
export function Link({ to, onClick, ...props }: Props) {
  const open = (event: MouseEvent<HTMLAnchorElement>) => {
    onClick?.(event);
    if (event.defaultPrevented || isForBrowser(event) || props.target) return;
    event.preventDefault();
    __router.trigger(to, false);
  };
  return <a {...props} href={__router.getHistory().createHref(to)} onClick={open} />;
}
