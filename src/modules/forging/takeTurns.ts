import type { Choice } from '../../ui/frame/Choice';
import type { RepeatingRaise } from '../../ui/widgets/RepeatingRaise';
import type { Place } from './SlotChooser';

/** A slot that the player has clicked himself is the only one that is raised. */
export interface Target extends Place {
  readonly isAlone?: boolean;
}

/** While the button is held, the slots of a rebirth level take turns: `next` answers the one that is ready, if any is. */
export function takeTurns(
  place: Choice<Target>,
  { isRepeating }: RepeatingRaise,
  next: (rebirths: number) => number | undefined,
) {
  const { value: target } = place;
  if (!target || target.isAlone || !isRepeating) return;
  const { rebirths } = target;
  const slot = next(rebirths);
  if (slot !== undefined) place.pick({ rebirths, slot });
}
