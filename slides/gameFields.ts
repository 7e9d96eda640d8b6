/** What all games share in their data, worded once. */

export const moveOn = { type: 'html', default: 'Move on', display: 'Done text' } as const;

/** The time and the points of a game. Without the time, it ends by a rule of its own. */
export const gameSettings = (ending: string, pointsPerQuestion?: number) =>
  ({
    timer: {
      limit: { type: 'number', default: 20000, min: 1, display: 'Time Limit (seconds)' },
      isDisabled: {
        type: 'boolean',
        default: false,
        display: 'Disable',
        help: `If the timer is disabled, the game ends ${ending}.\n`,
      },
    },
    stars: {
      min: { type: 'int', default: 1000, display: '1 Star' },
      max: { type: 'int', default: 1000, display: 'All Stars' },
      help: `Number of points required to earn stars.${pointsPerQuestion ? ` ${pointsPerQuestion} points are earned per question. Don’t forget to have enough time and questions to earn all the stars!` : ''}`,
    },
  }) as const;
