import { card } from '../parts/card';
import { sized } from '../parts/makers';
import type { Pictures } from '../Picture';

/** Offers of many windows stand on it, so it is a file of its own. */
export const pictures: Pictures = { 'bigImage/Offer/card.png': sized(186, 284, card) };
