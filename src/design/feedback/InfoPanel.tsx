/*
 * Draws a centred white card from a title, an optional second line and any children, and builds
 * the notice for offline content on top of it. The caller's class is joined to the panel's own, so
 * it adds to the width rule instead of taking its place.
 */
import type { ReactNode } from 'react';
import { useTexts } from '@/core/texts/useTexts';
import { Box } from '../primitives/Box';
import { classNames } from '../primitives/styleProps';
import { Typography } from '../primitives/Typography';
import { panel } from './InfoPanel.css';

type InfoPanelProps = {
  text: ReactNode;
  subTitle?: ReactNode;
  /**
   * The card passes `!noBorder` on, so leaving this out gives a border.
   */
  noBorder?: boolean;
  className?: string;
  testId?: string;
  children?: ReactNode;
};

/** A message in the middle of the page. */
export const InfoPanel = ({ text, subTitle, noBorder, className, testId, children }: InfoPanelProps) => (
  <Box
    textAlign="center"
    bgColor="white"
    rounded
    border={!noBorder}
    p={3}
    className={classNames(panel, className)}
    testId={testId}
  >
    <Typography variant="title3">{text}</Typography>
    {subTitle && (
      <Typography as="p" weight={300} color="textMuted">
        {subTitle}
      </Typography>
    )}
    {children}
  </Box>
);

/** Stands for content that needs the network. */
export function OfflinePlaceholder() {
  const { t } = useTexts();
  return <InfoPanel text={t('offline.unavailableMessage')} testId="offline-placeholder" />;
}
