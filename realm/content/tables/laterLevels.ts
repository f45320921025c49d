/**
 * What the first evening leaves for the next ones. Its story ends at level 90; how far an hour a day leads from there
 * tells `npm run bench -- week`.
 */
export const laterLevels = { dualBlades: 100, relics: 110, handBook: 125, swords: 150 };

/** From here on no system waits for a level any more. */
export const ALL_OPEN = Math.max(...Object.values(laterLevels));
