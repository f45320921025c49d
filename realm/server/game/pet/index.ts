// The three companions of the pet window. How they move and fight on the map is in `companions/`.
import type { Player } from '../../Player';
import type { Deed } from '../../rules/deeds';
import * as elves from './elves';
import * as goddess from './goddess';
import * as onTheMap from './onTheMap';
import * as pets from './pets';

export { arrived, casters, departed, leave, stepped } from './onTheMap';
export { boosts, enter, ready } from './elves';
export { struck } from './freezing';
export { newDay, slain } from './goddess';
export { conditions } from './pets';

const all = [pets, elves, goddess];

export const messages = [...all, onTheMap].flatMap((one) => one.messages);
export const commands = { ...pets.commands, ...elves.commands, ...goddess.commands };
export const uses = { ...elves.uses, ...goddess.uses };
export const attributes = (player: Player) => all.flatMap((one) => one.attributes(player));

export const stillTakes = (player: Player, itemId: string) =>
  pets.stillTakes(player, itemId) ?? goddess.stillTakes(player, itemId);

/** One for each tab of the window. */
export const redDots = (player: Player) =>
  Object.fromEntries(all.map((one, tab) => [`Pet_${tab}`, one.canRaise(player)]));

export function happened(player: Player, deed: Deed) {
  if (deed.kind === 'outfit') goddess.outfitChanged(player, deed.id);
}
