import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { userSelectors } from '@/session/user/selectors';

type PageTitle = {
  /** That of the screen. */
  title: string;
  /** Stands for a screen without a title. */
  untitled: string;
  isLeaving: boolean;
  /** Names the view. It takes the focus of whoever comes to it: so screen readers say where that is. */
  onTitle: (title: string) => void;
};

/** Names the browser's tab after the screen. A host platform that brings its own learners keeps its own page title. */
export function usePageTitle({ title, untitled, isLeaving, onTitle }: PageTitle): void {
  const isHosted = useSelector(userSelectors.getProvisioningType) === 'external';
  const pageTitle = title ? `Kestova · ${title}` : untitled;
  useEffect(() => onTitle(pageTitle), [pageTitle, onTitle]);
  useEffect(() => {
    if (!isHosted && !isLeaving) document.title = pageTitle;
  }, [pageTitle, isHosted, isLeaving]);
}
