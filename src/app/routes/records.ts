import { addRoutes, routeRecords } from '@/core/router/records';
import type { RouteName } from '@/core/router/routes';
import { loginRoutes } from '@/session/login/routes';
import { passwordRecoveryRoutes } from '@/session/passwordRecovery/routes';
import { registrationRoutes } from '@/session/registration/routes';
import type { learnerRoutes } from './learnerRoutes';

const publicRoutes = [...loginRoutes, ...passwordRecoveryRoutes, ...registrationRoutes] as const;

type Known = (typeof publicRoutes | typeof learnerRoutes)[number]['name'];

/** Does not compile while an address has no record. */
void ({} satisfies Record<Exclude<RouteName, Known>, never>);

// Those of signed-in learners come with the code that only they need.
addRoutes(publicRoutes);

export { routeRecords };
