/*
 * Takes a newcomer from an invite code to an account. The first two routes exchange a code or an
 * application id for the registration settings; the last one finds the settings again, checks the
 * filled-in fields against them, registers the learner and returns login tokens. Nothing is
 * registered until every check has passed.
 */
import { isRecord } from '@slides/utilities';
import { validators } from '@/design/validators';
import { isText, readBody, withFields, withTexts } from '../body';
import { findLearner, loginTokens, registerLearner } from '../learners';
import { findRegistration, findRegistrationOf, isStoreNumber, LIBRARY } from '../organisation/registration';
import { paths } from '../paths';
import { refusal } from '../refusal';

/**
 * `validators.password` gives something truthy for a password it rejects, hence the missing
 * negation. After this call TypeScript treats the value as a string, so callers can pass it on
 * without a cast.
 */
export function checkNewPassword(password: unknown): asserts password is string {
  if (!isText(password) || validators.password(password)) {
    throw refusal(400, 'InvalidPasswordStrength', 'The password is too weak.');
  }
}

/**
 * Gives '' for whatever is not text, so a missing field and a blank one fail alike.
 */
const textOf = (value: unknown) => (isText(value) ? value.trim() : '');

export const routes = paths(({ anyone }) => {
  anyone.post('api/authentication/invite-check', async (c) => {
    const { code } = await readBody(c, withTexts('code'));
    const settings = findRegistration(code);
    if (!settings) throw refusal(404, 'InviteCodeNotFound', 'No such invite code.');
    return settings;
  });

  anyone.post('api/authentication/invite-settings', async (c) => {
    const { applicationId } = await readBody(c, withTexts('applicationId'));
    const settings = findRegistrationOf(applicationId);
    if (!settings) throw refusal(404, 'NotSpecified', 'No such application.');
    return settings;
  });

  anyone.post('api/register/app-user', async (c) => {
    const body = await readBody(c, withFields({ appId: isText, codeUsed: isText, fields: isRecord }));
    const { appId, codeUsed, fields } = body;
    const email = textOf(fields.email);
    const known = findLearner(email);
    // The word 'invited' counts only if the address belongs to a learner marked as invited; the
    // settings then come from the application. Otherwise it is looked up like an ordinary code.
    const isInvitation = codeUsed === 'invited' && known?.isInvited;
    const settings = isInvitation ? findRegistrationOf(appId) : findRegistration(codeUsed);
    // Without settings the left side is undefined, which differs from the text in `appId`. So one
    // test covers an unknown code and a code of another application, and `settings` surely exists
    // below.
    if (settings?.applicationId !== appId) throw refusal(404, 'InviteCodeNotFound', 'No such invite code.');
    if (validators.email(email)) throw refusal(400, 'ProfileFieldIsNotValid', 'This is no address.');
    if (known && !isInvitation) throw refusal(400, 'EmailExistsForSameAccount', 'The address is taken.');
    checkNewPassword(fields.password);
    for (const { name, type } of settings.fields) {
      // A checkbox must be exactly true, other fields must hold more than blanks: '  ' is trimmed
      // to '' and fails. The first failing field ends the loop, so a reply names one field.
      const isFilled = type === 'checkbox' ? fields[name] === true : textOf(fields[name]);
      if (!isFilled || (name === 'storeNumber' && !isStoreNumber(fields[name]))) {
        const message = `"${name}" is not valid.`;
        throw refusal(400, 'ProfileFieldIsNotValid', message, { validationErrors: { [name]: [message] } });
      }
    }
    const learner = registerLearner(email, fields.password, {
      firstName: textOf(fields.firstName),
      lastName: textOf(fields.lastName),
      applicationId: appId,
      roles: appId === LIBRARY ? ['individual-learner'] : ['learner', 'prizing-user'],
    });
    return { tokens: loginTokens(learner), email };
  });
});
