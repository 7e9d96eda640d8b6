/*
 * Adds the records of the login, password recovery and registration routes as soon as it is
 * imported, then passes routeRecords on.
 */
import { addRoutes, routeRecords } from '@/core/router/records';
import { loginRoutes } from '@/session/login/routes';
import { passwordRecoveryRoutes } from '@/session/passwordRecovery/routes';
import { registrationRoutes } from '@/session/registration/routes';
import '../loadFeatures';

// Those of signed-in learners come with their features.
addRoutes([...loginRoutes, ...passwordRecoveryRoutes, ...registrationRoutes]);

/**
 * Taking the records from here and not from core makes sure that these routes have been added
 * first.
 */
export { routeRecords };
