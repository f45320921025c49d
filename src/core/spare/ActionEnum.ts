/** What a character does, as the names of its picture files say it. */
export const ActionEnum = {
  STAND: 'stand',
  RUN: 'run',
  SMOVE: 'smove',
  UI: 'ui',
  /** The small figure in windows. */
  smallUI: 'smallui',
} as const;

export type Action = (typeof ActionEnum)[keyof typeof ActionEnum];
