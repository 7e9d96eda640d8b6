import type { ComponentProps } from 'react';
import { useRouterLocation } from '@/core/router/hooks';
import { Link } from '@/core/router/Link';
import { link } from './links.css';
import { classNames } from './styleProps';

type LinkProps = ComponentProps<typeof Link>;

/** A link inside the app. It looks like the text around it until it is restyled. */
export const StyledLink = ({ className, ...props }: LinkProps) => (
  <Link className={classNames(link, className)} {...props} />
);

/** A link that knows whether the learner is there: `aria-current` marks it. */
export function StyledNavLink(props: LinkProps) {
  const { location } = useRouterLocation();
  const isCurrent = location.pathname === props.to.replace(/[?#].*/, '');
  return <StyledLink aria-current={isCurrent ? 'page' : undefined} {...props} />;
}
