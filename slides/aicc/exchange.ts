/** The learner's side of the AICC exchange: what a package has told the service about a session. */

import { type PackageProgress, scoreOf } from '@pellum/slide/PackageRun';

export const questionFor = (session: string) =>
  new URLSearchParams({ command: 'GetParam', version: '2.2', session_id: session, aicc_data: '' });

/** The package's page with the session and the service. All else stays as it was written: some pages read nothing else. */
export function addressFor(page: URL, session: string, service: string | undefined): string {
  const address = new URL(page);
  const own = [`AICC_SID=${encodeURIComponent(session)}`];
  if (service) own.push(`AICC_URL=${encodeURIComponent(service)}`);
  address.search += `${address.search ? '&' : '?'}${own.join('&')}`;
  return address.href;
}

/**
 * Status words may be shortened to their first letter; a score may come with its highest and lowest value. Nothing, if the
 * service has refused to answer.
 */
export function readProgress(answer: string): PackageProgress | undefined {
  const read = (name: string) => answer.match(new RegExp(`^\\s*${name}\\s*=(.*)$`, 'im'))?.[1]?.trim() ?? '';
  if (Number(read('error'))) return undefined;
  const status = read('lesson_status');
  const isCompleted = /^[pc]/i.test(status);
  const [raw, most, least] = read('score').split(',');
  return { score: scoreOf([raw, least, most], isCompleted), isCompleted, isOver: isCompleted || /^f/i.test(status) };
}
