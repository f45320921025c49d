/** Ids of texts of the language table that the server's codes of refusal stand for. */
export const CommonLan = {
  /** The guild is full. */
  ID_5: 19_100,
} as const;
