/*
 * Puts two questions to each learner until they are answered or declined. What a learner answered
 * is not stored: a set for each learner holds the ids of the finished questions, and the list
 * leaves those out.
 */
import { listOf, readBody, withFields, withTexts } from '../body';
import { perLearner } from '../learners';
import { paths } from '../paths';

/**
 * `rank` need not follow the place in the array: 'role-other' stands first below but has rank 4.
 */
const option = (id: string, title: string, rank: number, isFreeText = false) => ({ id, title, rank, isFreeText });

const questions = [
  {
    id: 'role',
    title: 'What do you do at work?',
    type: 'SingleChoice',
    answers: [
      option('role-other', 'Something else', 4, true),
      option('role-customers', 'I look after customers', 1),
      option('role-stock', 'I look after the stock', 2),
      option('role-team', 'I lead a team', 3),
    ],
  },
  {
    id: 'goal',
    title: 'What would you like to be able to do next year?',
    type: 'FreeText',
    answers: [option('goal-text', 'Whatever comes to your mind', 1)],
  },
];

/** What each learner has answered or doesn't want to answer. */
const doneBy = perLearner(() => new Set<string>());

export const routes = paths(({ get, post }) => {
  get('demographicQuestions', (c) => questions.filter(({ id }) => !doneBy(c.get('learner')).has(id)));
  post('demographicAnswer', async (c) => {
    const { demographicAnswers } = await readBody(c, withFields({ demographicAnswers: listOf(withTexts('id')) }));
    // The body names answers, not questions, so each question is found through the ids of its
    // answers: 'role-stock' finishes 'role'. One body can finish both questions, and an id that
    // fits no answer is passed over.
    for (const { id, answers } of questions) {
      if (answers.some((answer) => demographicAnswers.some((given) => given.id === answer.id))) {
        doneBy(c.get('learner')).add(id);
      }
    }
    return {};
  });
  post('demographicOptOut', (c, id) => {
    doneBy(c.get('learner')).add(id);
    return {};
  });
});
