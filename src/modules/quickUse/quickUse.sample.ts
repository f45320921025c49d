/*
 * Supplies states in which the gallery can open two windows: three samples of worn pieces, one for
 * each group of slots, and one prompt for an item. Each `params` prepares the shared models before
 * its window reads them.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { PromptKind } from '../../core/quickUse';
import { UIEnum } from '../../ui/UIEnum';
import { ShowNewEquipedItem } from './terms';

/** He has just put on a piece that goes to this slot. */
const worn = (position: number) => ({
  of: ShowNewEquipedItem,
  withoutRealm: true,
  params() {
    const { props, autoUse } = Global.model;
    // Takes the first template that fits the slot, and relies on the tables having one.
    const piece = Object.values(props.equipVos).find(({ poss }) => poss.includes(position))!;
    autoUse.curEquipID = piece.id;
    const record = Object.assign(itemInfo(piece.id), { position, realId: 'worn' });
    // Filled into the container that the window looks up for this piece, or its slot would stay
    // empty.
    props.fill(props.getEquipContainerType(piece), [record]);
  },
});

export const windowSamples: WindowSamples = {
  NewWeapon: worn(EquipPosEnum.WUQI),
  NewSpecialPiece: worn(EquipPosEnum.ZX_ZXJ),
  NewCharm: worn(EquipPosEnum.TJ_MABI),
  [UIEnum.AUTO_USE_PROP]: {
    commands: ['@item I0100001'],
    params: () => {
      const { props, autoUse } = Global.model;
      // Prompts left from an earlier sample would otherwise still be waiting in the list.
      autoUse.curAutoUseList.length = 0;
      // An item without a tip does not act by itself, so the sample stays open.
      return [PromptKind.ITEM, 0, 0, props.bagItems.find(({ id }) => !props.itemVos[id].autoUseTip)];
    },
  },
};
