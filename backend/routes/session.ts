/*
 * Signs learners in by password or one-time token, and lets them set a new password. One-time
 * tokens tie the routes together: the mail routes create them for a purpose, 'sign-on' or 'new
 * password', and the route that redeems one asks for the same purpose and then ends it. Both ways
 * of signing in finish by handing out login tokens.
 */
import { randomUUID } from 'node:crypto';
import { isEmail } from '@/session/login/isEmail';
import { appAddress } from '../addresses';
import { readBody, withTexts } from '../body';
import { expireTokens, findLearner, loginTokens } from '../learners';
import { sendMail } from '../mail';
import { createOneTimeToken, endOneTimeToken, findByOneTimeToken } from '../oneTimeTokens';
import { isCompany } from '../organisation/users';
import { paths } from '../paths';
import { refusal } from '../refusal';
import { checkNewPassword } from './registration';

export const routes = paths(({ get, post, anyone }) => {
  anyone.post('api/users/verify', async (c) => {
    const { username } = await readBody(c, withTexts('username'));
    const learner = findLearner(username);
    // For an unknown name `exists` is false and `companyId` undefined.
    return { exists: Boolean(learner), companyId: learner?.companyId };
  });

  anyone.post('api/login/learner', async (c) => {
    const { username, password } = await readBody(c, withTexts('username', 'password'));
    const learner = findLearner(username);
    // The order decides which code the app gets: an unknown name comes first, then a wrong
    // password, and a refusal set on the learner shows only once the password was right.
    if (!learner) throw refusal(400, 'InvalidUsername', 'No such learner.');
    if (learner.password !== password) throw refusal(400, 'InvalidPassword', 'Wrong password.');
    if (learner.refusal) throw refusal(400, learner.refusal, 'Not now.');
    // The mark of an invited learner wins over the status stored with the user.
    return {
      tokens: loginTokens(learner),
      invitationStatus: learner.isInvited ? 'invited' : learner.user.invitationStatus,
      app: learner.user.applicationId,
    };
  });

  anyone.post('api/authentication/sso-check', async (c) => {
    const { code } = await readBody(c, withTexts('code'));
    if (!isCompany(code)) throw refusal(404, 'BusinessIdNotFound', 'No such company.');
    return { openSsoExternally: false };
  });

  anyone.post('api/authentication/login-sso', async (c) => {
    const { sso_token: token } = await readBody(c, withTexts('sso_token'));
    const learner = findByOneTimeToken(token, 'sign-on');
    if (!learner) throw refusal(400, 'InvalidSsoToken', 'The token is unknown, used or too old.');
    // The token is ended at its first use; signing on again takes a new one.
    endOneTimeToken(token);
    return { tokens: loginTokens(learner) };
  });

  get('api/users/me', (c) => ({ userId: c.get('learner').user.id }));

  // Whether an address is known shows nowhere in the replies about mail.
  anyone.post('api/email/magic-link', async (c) => {
    const { email } = await readBody(c, withTexts('email'));
    const learner = findLearner(email);
    // The company's id travels in the place where other refusals have their sentence.
    if (learner?.companyId) throw refusal(400, 'MagicLinkIsNotAllowed', learner.companyId);
    if (learner?.isInvited) throw refusal(400, 'InvitedUserIsNotVerified', 'Not registered yet.');
    if (learner) {
      const token = createOneTimeToken(learner, 'sign-on');
      sendMail(email, { subject: 'Your magic link', link: `${appAddress}/sso-login?magicLink=true&token=${token}` });
    }
    return {};
  });

  anyone.post('api/v2/email/forgot-password', async (c) => {
    const { email } = await readBody(c, withTexts('email'));
    const learner = findLearner(email);
    if (learner?.companyId) throw refusal(400, 'ResetPasswordIsNotAllowed', learner.companyId);
    // Finding a learner is not enough: mail goes out only if the given text is an address as well.
    // Otherwise the same empty reply follows without a mail.
    if (learner && isEmail(email)) {
      // `URLSearchParams` encodes the address; a bare "+" in it would be read back as a space. The
      // link calls the token `secret`, while the reset route expects it in the field `token`.
      const query = new URLSearchParams({ email, secret: createOneTimeToken(learner, 'new password') });
      sendMail(email, { subject: 'Your new password', link: `${appAddress}/reset-password?${query}` });
    }
    return {};
  });

  anyone.post('api/users/reset-password', async (c) => {
    const { email, token, password } = await readBody(c, withTexts('email', 'token', 'password'));
    const learner = findByOneTimeToken(token, 'new password');
    // The token has to belong to the learner at this address. The comparison is by identity, so
    // both lookups must return the same object, not equal copies.
    if (!learner || learner !== findLearner(email)) {
      throw refusal(400, 'InvalidSsoToken', 'The link is unknown, used or too old.');
    }
    // This comes before the token is ended, so a learner whose password is refused as too weak can
    // try another with the same link.
    checkNewPassword(password);
    endOneTimeToken(token);
    expireTokens(learner);
    learner.password = password;
    return {};
  });

  post('api/manage/single-use-token', () => ({ value: randomUUID() }));
});
