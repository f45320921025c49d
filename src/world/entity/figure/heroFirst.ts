/** The figures that wait, and how each goes on; nothing when none has to. */
let waiting: Map<object, () => void> | undefined;

/**
 * From here on the figures of all others wait: the engine fetches its files in the order asked, and who comes into a
 * map wants to see himself first.
 */
export function putHeroFirst() {
  waiting ??= new Map();
}

/** The map is seen, with the player on it. */
export function letOthersCome() {
  const shows = waiting?.values() ?? [];
  waiting = undefined;
  for (const show of shows) show();
}

/** Of each figure only the last call counts. */
export function afterHero(figure: object, show: () => void) {
  if (waiting) waiting.set(figure, show);
  else show();
}

/** It will not be needed any more. */
export function forget(figure: object) {
  waiting?.delete(figure);
}
