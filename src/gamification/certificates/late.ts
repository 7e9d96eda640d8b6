import { route } from '@/core/router/records';
import { Upcoming } from '@/design/feedback/Upcoming';
import { titled } from '@/session/routeParts';

export const routes = [
  route('awardedCertificates', {
    component: Upcoming,
    stackIndex: 1,
    viewLayout: titled('certificates.awarded-certs-title'),
  }),
] as const;
