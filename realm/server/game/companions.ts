/*
 * Ties a player's pet and elf to commands, to the scene and to what the client sends. Nothing is
 * kept here: each function takes the player's companions from `companionsOf` and passes the order
 * on. Calls from a command are checked against the tables, those from the client against what is
 * open to the player, and moves against the companion that is out at that moment.
 */
import { CS1666_ElfMoveSchema, CS1667_ElfChangeBlockSchema, CS1669_ElfNoticeSchema } from '#proto/elf';
import { CS527_PetMoveSchema, CS528_PetChangeBlockSchema, CS531_PetOutSchema } from '#proto/pet';
import type { Place } from '../../../src/core/helpers/tiles';
import { GameEnum } from '../../../src/core/GameEnum';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import type { Companion } from '../companions/Companion';
import { companionsOf } from '../companions/Companions';
import { on, onFleeting } from '../feature';
import type { Player } from '../Player';
import type { Command } from '../rules/commands';
import type { SceneMap } from '../scene/SceneMap';
import { demandOpen } from '../rules/systems';
import { rowsOf } from '../tables';

/** `pickItem`: the character picks up, and so does his elf when he has one. */
const BOTH_PICK_UP = 2;

export function enter(player: Player) {
  player.data.pickItem = BOTH_PICK_UP;
}

export const arrived = (player: Player) => companionsOf(player).gather();
export const leave = (player: Player) => companionsOf(player).dismiss();

export function stepped({ players }: SceneMap) {
  for (const player of players) companionsOf(player).fetchLostPet();
}

/**
 * Only the player's own pet can match the id. While he is not among the players of the map where
 * it stands, there is no caster.
 */
export function casters(player: Player, id: string) {
  const { pet } = companionsOf(player);
  return pet?.id === id && pet.map.players.includes(player) ? pet : undefined;
}

/** "@pet" and "@elf" give the first of the table, "@pet 0" takes it away. */
export const commands: Record<string, Command> = {
  pet(player, word = '1') {
    const kind = Number(word);
    const isKnown =
      !kind || Object.values(rowsOf(sharedTables.tbPetBaseData)).some(({ petId }) => petId === kind);
    if (isKnown) companionsOf(player).callPet(kind || 0);
    return isKnown;
  },
  elf(player, word = '1') {
    const look = Number(word);
    const isKnown = !look || !!rowsOf(sharedTables.tbElvesBaseData)[look];
    if (isKnown) companionsOf(player).callElf(look || 0);
    return isKnown;
  },
};

/**
 * A leg may arrive after the companion was changed or has left that map; then id or map differ,
 * and it is dropped.
 */
function move(companion: Companion | undefined, leg: { id: string; mapId: string; SpritePoint: Place[] }) {
  if (companion?.id === leg.id && companion.map.facts.id === leg.mapId) companion.follow(leg.SpritePoint);
}

/** Everybody has this one once the pets are open to him. */
const FIRST_PET = 1;

export const messages = [
  on(CS531_PetOutSchema, (player, { petId, petOut }) => {
    // To put a pet away needs neither a known id nor open pets.
    if (!petOut) companionsOf(player).callPet(0);
    else if (petId === FIRST_PET && demandOpen(player, GameEnum.ID_PET)) companionsOf(player).callPet(petId);
  }),
  onFleeting(CS527_PetMoveSchema, (player, leg) => move(companionsOf(player).pet, leg)),
  onFleeting(CS1666_ElfMoveSchema, (player, leg) => move(companionsOf(player).elf, leg)),
  // The scene knows by itself where everybody is.
  onFleeting(CS528_PetChangeBlockSchema, () => {}),
  onFleeting(CS1667_ElfChangeBlockSchema, () => {}),
  onFleeting(CS1669_ElfNoticeSchema, () => {}),
];
