/** The learner's side of the AICC exchange: what a package has told the service about a session. */

import type { PackageProgress } from '@pellum/slide/PackageView';

export const questionFor = (session: string) =>
  new URLSearchParams({ command: 'GetParam', version: '2.2', session_id: session, aicc_data: '' });

/** Status words may be shortened to their first letter; a score may come with its highest and lowest value. */
export function readProgress(answer: string): PackageProgress {
  const read = (name: string) => answer.match(new RegExp(`^\\s*${name}\\s*=(.*)$`, 'im'))?.[1]?.trim() ?? '';
  const status = read('lesson_status');
  const isCompleted = /^[pc]/i.test(status);
  const [raw = '', most = '', least = ''] = read('score').split(',');
  const share = (Number(raw) - Number(least || 0)) / (Number(most || 100) - Number(least || 0));
  const score = raw ? Math.min(1, Math.max(0, share)) : Number(isCompleted);
  return { score, isCompleted, isOver: isCompleted || /^f/i.test(status) };
}
