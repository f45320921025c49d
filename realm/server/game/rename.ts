/*
 * Uses up a name card from the backpack to rename a player, then tells the witnesses around him
 * the new name.
 */
import { CS2006_ChangeNameCardSchema, ItemContainerTypeEnum, SC2006_ChangeNameCardSchema } from '#proto/item';
import { isName } from '../../../src/core/helpers/playerText';
import { PropTypeEnum } from '../../../src/core/PropTypeEnum';
import { tell } from '../amounts';
import { on } from '../feature';
import { inventoryOf, itemTemplate } from '../items/Inventory';
import { TIP_NAME_TAKEN, TIP_NO_NAME, TIP_RENAMED } from '../rules/tips';
import { sceneOf } from '../scene/Scene';

const { BACKPACK } = ItemContainerTypeEnum;

export const messages = [
  on(CS2006_ChangeNameCardSchema, (player, { name, position, realId }) => {
    const inventory = inventoryOf(player);
    const card = inventory.at(BACKPACK, position);
    // The position alone is not enough, as another item may lie there by now: the realId must
    // match too, and the item must be a name card.
    if (card?.realId !== realId || itemTemplate(card.id)?.subType !== PropTypeEnum.CHANG_ROLENAME) return;
    if (!isName(name)) return tell(player, TIP_NO_NAME);
    // Compares with every character in the store, by exact spelling.
    if ([...player.game.store.characters.values()].some((one) => one.name === name))
      return tell(player, TIP_NAME_TAKEN);
    // The card goes first; if it cannot be taken, the name stays.
    if (!inventory.transaction(() => inventory.take(BACKPACK, position, 1))) return;
    // Both the stored character and the common data carry the name and must agree.
    player.character.name = player.common.name = name;
    for (const one of sceneOf(player).witnessesOf(player))
      one.send(SC2006_ChangeNameCardSchema, { id: player.id, changeName: name });
    tell(player, TIP_RENAMED);
  }),
];
