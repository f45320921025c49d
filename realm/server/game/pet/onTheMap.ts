/*
 * Ties a player's pet and elf to his coming and going on the maps, and passes on the walks that
 * his client reports for them. The companions are gathered on arrival, dismissed on departure or
 * leaving, and fetched at a map's step if lost. No state is kept here: everything goes through
 * companionsOf(player).
 */
import { CS1666_ElfMoveSchema, CS1667_ElfChangeBlockSchema, CS1669_ElfNoticeSchema } from '#proto/elf';
import { CS527_PetMoveSchema, CS528_PetChangeBlockSchema, CS530_PetNoticeSchema } from '#proto/pet';
import type { Place } from '../../../../src/core/helpers/tiles';
import type { Companion } from '../../companions/Companion';
import { companionsOf } from '../../companions/Companions';
import { onFleeting } from '../../feature';
import type { Player } from '../../Player';
import type { SceneMap } from '../../scene/SceneMap';

export const arrived = (player: Player) => companionsOf(player).gather();
/** Nobody sees them wait there while his client loads the next map. */
export const departed = (player: Player) => companionsOf(player).dismiss();
export const leave = (player: Player) => companionsOf(player).dismiss();

export function stepped({ players }: SceneMap) {
  for (const player of players) companionsOf(player).fetchLost();
}

export function casters(player: Player, id: string) {
  const { pet } = companionsOf(player);
  // Answers the pet only while it shares a map with its owner; another id gives undefined.
  return pet?.id === id && pet.map.players.includes(player) ? pet : undefined;
}

function move(companion: Companion | undefined, leg: { id: string; mapId: string; SpritePoint: Place[] }) {
  // Both ids must match, so a leg that comes late, for a recalled companion or the map before, is
  // dropped.
  if (companion?.id === leg.id && companion.map.facts.id === leg.mapId) companion.follow(leg.SpritePoint);
}

export const messages = [
  onFleeting(CS527_PetMoveSchema, (player, leg) => move(companionsOf(player).pet, leg)),
  onFleeting(CS1666_ElfMoveSchema, (player, leg) => move(companionsOf(player).elf, leg)),
  // The scene knows by itself where everybody is, and puts companions beside their owner when he arrives.
  onFleeting(CS528_PetChangeBlockSchema, () => {}),
  onFleeting(CS530_PetNoticeSchema, () => {}),
  onFleeting(CS1667_ElfChangeBlockSchema, () => {}),
  onFleeting(CS1669_ElfNoticeSchema, () => {}),
];
