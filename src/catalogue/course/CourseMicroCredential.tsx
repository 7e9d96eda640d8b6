/*
 * Shows an individual learner the micro credential of a course, and keeps in local state the one
 * picked for sharing on the web, which feeds the share dialog.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { MicroCredential } from '@/courseware/courses/state';
import { MicroCredentialCard } from '@/gamification/microCredentials/MicroCredentialCard';
import { MicroCredentialShareDialog } from '@/gamification/microCredentials/MicroCredentialShareDialog';
import { microCredentialSelectors } from '@/gamification/microCredentials/selectors';

/** What a learner on their own gets for the course. */
export function CourseMicroCredential({ courseId }: { courseId: string }) {
  const { isIndividualLearner, microCredential } = useSelector(microCredentialSelectors.getMicroCredential(courseId));
  const [shared, setShared] = useState<MicroCredential>();
  // Either flag is enough: an earned credential shows even when inactive, an active one even
  // before it is earned. A missing one has neither, so below this line it exists.
  if (!isIndividualLearner || !(microCredential?.earned || microCredential?.active)) return null;
  return (
    <>
      <MicroCredentialCard
        data={microCredential}
        onWebShare={setShared}
        fontStyle="small"
        fontWeight="400"
        shareIconSize="sm"
        incompleteFontColor="textMuted"
        mt={2}
        mx={3}
      />
      <MicroCredentialShareDialog data={shared} onClose={() => setShared(undefined)} />
    </>
  );
}
