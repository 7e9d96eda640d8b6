/*
 * Holds the sign-up forms of the sample back end and finds them in two ways. A form is a list of
 * fields built from a common base, joined with the look of the page and an application id. Callers
 * look one up by the invite code that a person typed, or by the application id that the form
 * itself carries. Both lookups give undefined when nothing fits.
 */
import type { RegistrationField, RegistrationSettings } from '@/session/registration/state';
import { serviceAddress } from '../addresses';
import { coverAddress } from '../media/covers';

/**
 * The spread comes last, so `more` wins over the defaults. The compliance field shows this: its
 * title stays 'House rules' while its label becomes the long sentence with the link.
 */
const field = (name: string, title: string, more: Partial<RegistrationField> = {}): RegistrationField => ({
  name,
  title,
  label: title,
  group: 'details',
  type: 'text',
  placeholder: '',
  requiredToRegister: true,
  ...more,
});

const account = [
  field('email', 'Email', { group: 'account', type: 'email', placeholder: 'Enter your email address' }),
  field('password', 'Password', { group: 'account', type: 'password', placeholder: 'Create your password' }),
];

const names = [field('firstName', 'First name'), field('lastName', 'Last name')];

/**
 * One object serves two invite codes, so a change here reaches both.
 */
const settings: RegistrationSettings = {
  applicationId: 'application-example',
  customBackgroundUrl: coverAddress('Hello', 'form'),
  customLogoUrl: `${serviceAddress}/cdn/images/example-stores.svg`,
  useCustomLogo: true,
  fields: [
    ...account,
    field('compliance', 'House rules', {
      group: 'compliance',
      type: 'checkbox',
      label:
        'I have read the <a href="https://example.com/house-rules">house rules</a> and agree that my store manager sees my results.',
    }),
    ...names,
    field('storeNumber', 'Store number'),
    field('postcodeAU', 'Postcode'),
  ],
};

/** For learners without an organisation, who collect their courses themselves. */
export const LIBRARY = 'application-library';

/** What a learner is asked for, by invite code. Codes are typed by people, so they may hold anything. */
const settingsByCode: Record<string, RegistrationSettings> = {
  'EXAMPLE-2027': settings,
  '50%/staff': settings,
  'content-library': {
    applicationId: LIBRARY,
    customBackgroundUrl: '',
    customLogoUrl: '',
    useCustomLogo: false,
    fields: [...account, ...names],
  },
};

/**
 * Codes are matched exactly, case included. Without `hasOwn`, a typed code such as 'constructor'
 * would find a member inherited from Object instead of undefined.
 */
export const findRegistration = (code: string): RegistrationSettings | undefined =>
  Object.hasOwn(settingsByCode, code) ? settingsByCode[code] : undefined;

/**
 * Takes the first match. Two codes share an application id, but they also share the settings
 * object, so it does not matter which one is found.
 */
export const findRegistrationOf = (applicationId: string): RegistrationSettings | undefined =>
  Object.values(settingsByCode).find((candidate) => candidate.applicationId === applicationId);

/** The stores that there are. */
export const isStoreNumber = (value: unknown) => typeof value === 'string' && /^0[1-9]\d\d$/.test(value);
