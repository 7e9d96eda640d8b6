/*
 * Both paths start from the credentials that the learner can earn: the list keeps those already
 * earned, while a single one can be read before that.
 */
import { earnableCredentials } from '../courseware';
import { pageOf } from '../pageOf';
import { paths } from '../paths';
import { refusal } from '../refusal';

export const routes = paths(({ get }) => {
  get('earnedMicroCredentials', (c) =>
    pageOf(
      c,
      earnableCredentials(c.get('learner')).filter(({ earned }) => earned),
    ),
  );
  get('microCredential', (c, id) => {
    const credential = earnableCredentials(c.get('learner')).find((one) => one.id === id);
    if (!credential) throw refusal(404, 'NotSpecified', 'There is no such credential.');
    return credential;
  });
});
