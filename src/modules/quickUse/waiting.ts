// What has waited in the bag until it could be worn or used: for a level, a rebirth, a system, or the player.

import type { ItemInfo } from '#proto/item';
import { IfBetter } from '../../core/choosingEquipment';
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { PromptKind } from '../../core/quickUse';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

type Due = Contributions['dues'][number];

/** All but what the player has declined already. */
const dueOf = (wanted: () => readonly ItemInfo[], offer: (item: ItemInfo) => void): Due => {
  const waiting = () => wanted().filter((item) => !Global.model.autoUse.isDeclined(item));
  return { isDue: () => waiting().length > 0, offer: () => waiting().forEach(offer) };
};

function betterPieces(): ItemInfo[] {
  const { props } = Global.model;
  return props.getEquips().filter((piece) => props.isBetter(piece));
}

/** Of the pills that want a level, those whose level he has. */
function levelPills(): ItemInfo[] {
  const { props, user } = Global.model;
  return props.CHECK_LV_PILL_IDS.flatMap((id) => {
    const pill = props.getItemByID(id);
    return pill && props.getItemVoById(id)!.lv <= user.lv ? pill : [];
  });
}

export const waiting: Due[] = [
  dueOf(betterPieces, (piece) => Global.model.props.isBetter(piece, IfBetter.OFFER)),
  dueOf(levelPills, (pill) => UIManager.show(UIEnum.AUTO_USE_PROP, [PromptKind.LEVEL_PILL, 0, 0, pill])),
];
