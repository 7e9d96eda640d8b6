/*
 * Wraps StyledNavLink so that a click first runs the caller's handler and then closes the search.
 * Taking onClick out of the props keeps the spread from replacing this wrapper.
 */
import type { ComponentProps } from 'react';
import { useDispatch } from 'react-redux';
import { searchActions } from '@/courseware/search/actions';
import { StyledNavLink } from '@/design/primitives/links';

/** A link of a menu. It also closes the search. */
export function NavLink({ onClick, ...props }: ComponentProps<typeof StyledNavLink>) {
  const dispatch = useDispatch();
  return (
    <StyledNavLink
      onClick={(event) => {
        onClick?.(event);
        dispatch(searchActions.setIsOpen(false));
      }}
      {...props}
    />
  );
}
