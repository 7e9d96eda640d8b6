import { isChinaEdition } from '@/core/config/appConfig';
import { recall, remember } from '@/core/texts/remembered';

/** Asked once on each device: signing out leaves it. */
const CHINA_AGREEMENT_KEY = 'ks:china_agreement';

/** Whether the app may start. Only the China edition has to ask first. */
export const hasChinaAgreement = () => !isChinaEdition() || recall(CHINA_AGREEMENT_KEY) === 'true';

export const setChinaAgreement = (agreed: boolean) => remember(CHINA_AGREEMENT_KEY, String(agreed));
