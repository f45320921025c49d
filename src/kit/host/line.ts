/** The line to the server, as far as a control has to know of it. The game's network fills it in. */
export const line = {
  /** Runs once the server has answered all that was asked until now; or with false, when the line was lost before. */
  whenAnswered: (ready: (isAnswered?: boolean) => void) => ready(true),
};
