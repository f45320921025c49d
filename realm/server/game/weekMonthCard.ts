import type { Feature } from '../feature';

export const conditions: Feature['conditions'] = {
  checkMonthCard: ({ game, state }) => game.now() < state.monthCardEndTime,
};
