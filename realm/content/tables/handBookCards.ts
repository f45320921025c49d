import { huntingGrounds } from './tasks/branch';

/** From that level on they are of use. */
export const HANDBOOK_LEVEL = 56;

/** Three lines of the page. */
const CARDS = 12;

/** A card for each of the first monsters of the open maps. */
export const handBookCards = huntingGrounds
  .filter(({ id }, i) => huntingGrounds.findIndex((one) => one.id === id) === i)
  .slice(0, CARDS)
  .map(({ id, name }, i) => ({
    key: String(i + 1),
    itemId: `E${9401 + i}`,
    monsterId: id,
    name,
    quality: 1 + Math.floor(i / 4),
  }));
