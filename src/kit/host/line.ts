/** The line to the server, as far as a control has to know of it. The game's network fills it in. */
export const line = {
  /** Runs once the server has answered all that was asked until now. */
  whenAnswered: (ready: () => void) => ready(),
};
