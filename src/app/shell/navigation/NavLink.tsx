import type { ComponentProps } from 'react';
import { useDispatch } from 'react-redux';
import { searchActions } from '@/courseware/search/actions';
import { StyledNavLink } from '@/design/primitives/links';

/** Whoever goes elsewhere has done with searching. */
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
