import { Lang } from '../../../core/Lang';

const TEXT_UNRANKED = 3393;

export const placeText = (place: number) => (place > 0 ? String(place) : Lang.get(TEXT_UNRANKED));
