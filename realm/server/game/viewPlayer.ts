/*
 * Answers a request to look at another character. The handler finds the id in the game, builds one
 * record from the character's common data, saved data, state and properties, and sends it to
 * whoever asked, or sends a tip if the game has no such id. Other features join in through the
 * `viewed` hook that is declared here, and what they return is merged over the basic record.
 */
import type { MessageInitShape } from '@bufbuild/protobuf';
import { CS799_ViewPlayerInfoSchema, type PlayerInfoSchema, SC799_ViewPlayerInfoSchema } from '#proto/player';
import { PropertyType } from '#proto/property';
import { ItemContainControl } from '../../../src/modules/bag/ItemContainControl';
import { propertyOf, tell } from '../amounts';
import { onQuestion } from '../feature';
import { inventoryOf } from '../items/Inventory';
import type { Player } from '../Player';

type Info = Omit<MessageInitShape<typeof PlayerInfoSchema>, '$typeName' | '$unknown'>;

declare module '../feature' {
  interface Feature {
    /** What the feature adds to the record that others get of a player: his wings, his relics. */
    viewed?(player: Player): Partial<Info>;
  }
}

const TIP_NO_SUCH_PLAYER = 42060;

/** All that others may know of a character, whether he plays now or not. */
export function playerInfoOf(player: Player): Info {
  const { id, common, data, state } = player;
  const { lv, familyId, familyName, familyOffice } = common;
  const { vocation, sex, vipLv, nobleLv, serverId } = data;
  const info: Info = {
    id,
    lv,
    familyId,
    familyName,
    familyOffice,
    vocation,
    sex,
    vipLv,
    nobleLv,
    serverId,
    viewName: common.name,
    zhuanshengLv: state.zhuanshengLv,
    zhandouli: state.power,
    avatorBodyId: propertyOf(player, PropertyType.avatorBodyId),
    avatorWeaponId: propertyOf(player, PropertyType.avatorWeaponId),
    avatorWingId: propertyOf(player, PropertyType.avatorWingId),
    avatorHorseId: propertyOf(player, PropertyType.avatorHorseId),
    avatorFootstepId: propertyOf(player, PropertyType.avatorFootstepId),
    fenghaoLv: propertyOf(player, PropertyType.fengHaoId),
    lilian: propertyOf(player, PropertyType.lilian),
    heroEquip1: ItemContainControl.hero1EquipContainer.flatMap((container) =>
      inventoryOf(player).messages(container),
    ),
  };
  // `Object.assign` copies from left to right into the record built above. A hook can thus replace
  // a basic field, and of two hooks that return the same key the later one wins. Without hooks the
  // record goes out as it is.
  return Object.assign(info, ...player.game.hooks('viewed').map((add) => add(player)));
}

export const messages = [
  onQuestion(CS799_ViewPlayerInfoSchema, (player, { id }) => {
    const other = player.game.character(id);
    if (other) player.send(SC799_ViewPlayerInfoSchema, { playerInfo: playerInfoOf(other) });
    else tell(player, TIP_NO_SUCH_PLAYER);
  }),
];
