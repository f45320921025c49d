import type { Showpiece } from '../../../ui/cells/Showpiece';
import type { StarSlot } from './StarSlot';

/** Shows the piece of a slot with so many stars. */
export function showStars(view: Showpiece, { piece, superStar }: StarSlot, star: number) {
  view.show(piece?.id ?? '');
  Object.assign(view.prop, { dataSource: piece, star, superStar: superStar > 0 });
}
