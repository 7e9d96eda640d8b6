/** Fields that many slide types share, worded once. */

export const doneText = { type: 'html', default: 'Continue', display: 'Done text' } as const;

export const answer = {
  text: { type: 'html', default: '', display: 'Answer Text' },
  correct: { type: 'html', default: "That's correct!", display: 'Correct Reinforcement' },
  incorrect: { type: 'html', default: 'Not quite...', display: 'Incorrect Reinforcement' },
  takeaway: { type: 'html', default: '', display: 'Core Message' },
} as const;

/** The time limit of a question; none at first. */
export const game = {
  timer: {
    limit: { type: 'number', default: -1, display: 'Time Limit (seconds)' },
    'out-of-time-prompt': { type: 'html', display: 'Out of time prompt' },
  },
} as const;
