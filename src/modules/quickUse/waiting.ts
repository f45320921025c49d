// What has waited in the bag until it could be worn or used: for a level, a rebirth, a system, or the player.

import type { ItemInfo } from '#proto/item';
import { IfBetter } from '../../core/choosingEquipment';
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { readItems } from '../../core/helpers/goods';
import { PromptKind } from '../../core/quickUse';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { JOB_BOX, jobItems, WAITS } from './terms';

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

/** The egg of a pet, the reins of a mount: what leads to its page and only he can use, once he has the level. */
function companions(): ItemInfo[] {
  const { props, user } = Global.model;
  return props.bagItems.filter(({ id }) => {
    const template = props.itemVos[id];
    return template?.autoUseTip === WAITS && template.openLink.some(Boolean) && template.lv <= user.lv;
  });
}

/** The next box of the main line that the bag has room to open. Behind one that is offered, the others wait. */
function jobBox(): ItemInfo | undefined {
  const { autoUse, props, user } = Global.model;
  const boxes = props.bagItems.filter(({ id }) => props.itemVos[id]?.useMagicProId === JOB_BOX);
  if (autoUse.curAutoUseList.some(({ item }) => boxes.some(({ realId }) => realId === item.realId))) return;
  return boxes.find((box) => {
    const gains = jobItems(props.itemVos[box.id].useMagicPropar, user.data.vocation);
    return props.hasRoom(
      props.cellsFor(
        gains.map((id) => readItems(id, 1)),
        [box],
      ),
    );
  });
}

/** It opens itself, and so can't be declined: only a full bag has kept it shut. */
export const shutBox: Due = {
  isDue: () => !!jobBox(),
  offer: () => UIManager.show(UIEnum.AUTO_USE_PROP, [PromptKind.ITEM, 0, 0, jobBox()!]),
};

export const waiting: Due[] = [
  shutBox,
  dueOf(betterPieces, (piece) => Global.model.props.isBetter(piece, IfBetter.OFFER)),
  dueOf(levelPills, (pill) => UIManager.show(UIEnum.AUTO_USE_PROP, [PromptKind.LEVEL_PILL, 0, 0, pill])),
  dueOf(companions, (item) => UIManager.show(UIEnum.AUTO_USE_PROP, [PromptKind.ITEM, 0, 0, item])),
];
