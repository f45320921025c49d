/*
 * Turns a place into its text: 12 gives "12", while 0 or less gives the word for unranked.
 */
import { TEXT_UNRANKED } from '../../../core/commonWords';
import { Lang } from '../../../core/Lang';

export const placeText = (place: number) => (place > 0 ? String(place) : Lang.get(TEXT_UNRANKED));
