/** The user record that `GET api/users/sync` answers. */
export type SampleUser = {
  id: string;
  firstName: string;
  lastName: string;
  email: string;
};

const password = 'learn';

export const sampleLearners = [
  {
    username: 'ada@example.com',
    password,
    user: { id: 'learner-ada', firstName: 'Ada', lastName: 'Moreau', email: 'ada@example.com' },
  },
];
