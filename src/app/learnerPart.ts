/** What only a signed-in learner needs: it comes as one file, while the sign-in form shows. */
export { learnerReducers } from './learnerReducers';
export { learnerWorkflows } from './learnerWorkflows';
export { learnerRoutes } from './routes/learnerRoutes';
