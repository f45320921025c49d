/*
 * Decides what using two guild items does; both need a guild, and the renaming card also needs its
 * leader.
 */
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { PropTypeEnum } from '../../core/PropTypeEnum';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

const TIP_NO_FAMILY = 452;
const TIP_LEADER_ONLY = 556;

/** Whose name the rename dialog changes. */
const FAMILY_NAME = 2;
const LEADER = 1;

/**
 * Shows the tip itself, so a caller only has to stop on false.
 */
function hasFamily(): boolean {
  const { user, tips } = Global.model;
  if (!user.data.commonData.familyId) tips.showTip(TIP_NO_FAMILY);
  return !!user.data.commonData.familyId;
}

export const itemUses: Contributions['itemUses'] = {
  M_FamilyMoney: {
    isBeforeLink: true,
    gain: () => '宗门贡献：',
    // `void` drops the result of the chain, and the item is used only if the check passes.
    use: (record) => void (hasFamily() && Global.model.propsProxy.useProp(record)),
  },
  [PropTypeEnum.CHANG_FAMILYNAME]: {
    isBeforeLink: true,
    // Nothing is consumed here; the card is handed to the dialog.
    use(card) {
      if (!hasFamily()) return;
      const { user, tips } = Global.model;
      if (user.data.commonData.familyOffice !== LEADER) tips.showTip(TIP_LEADER_ONLY);
      else UIManager.show(UIEnum.CHANGE_NAME, [card, FAMILY_NAME]);
    },
  },
};
