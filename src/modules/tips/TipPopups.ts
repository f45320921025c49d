import { Single } from '../../core/single';
import { UIManager } from '../../ui/UIManager';
import { MAP_ENTER_TIP, LOW_HEALTH, TEXT_TIP, SUIT_TIPS, SKILL_TIP, USE_ITEM_TIP } from './terms';

/** The half of `TipManager` that opens the small windows. It loads before the login, so it holds none of their code. */
export class TipPopups extends Single {
  /** The player may be warned of low health. */
  isshowHptips = true;

  // ---------------------------------------------------------------- on the map

  /** Recommends gift packs for a map; the transfer goes on from there. */
  showMapEnterTip(enterTipId: number, transferId: string | number) {
    UIManager.show(MAP_ENTER_TIP, [enterTipId, transferId]);
  }

  /** Warns of low health. The caller asks `isshowHptips` first. */
  showhptips() {
    if (!UIManager.isShow(LOW_HEALTH)) UIManager.show(LOW_HEALTH);
  }

  /** Once the warning has been seen, this also keeps it away for a moment when it is closed already. */
  hidehptips() {
    const made = UIManager.allModuleInstance[LOW_HEALTH];
    if (made) made.hide();
    else UIManager.hide(LOW_HEALTH);
  }

  // ---------------------------------------------------------------- at a button of the main screen

  /** A text of the language table, at the pointer. */
  showCommonTips(textId: number) {
    if (!UIManager.isShow(TEXT_TIP)) UIManager.show(TEXT_TIP, textId);
  }

  // ---------------------------------------------------------------- from the windows of features

  /** Suits, and how much of each the player wears; or the one whom he looks at. */
  norTips(suitIds: readonly number[], isOther = false) {
    UIManager.show(SUIT_TIPS, [suitIds, isOther]);
  }

  /** A skill's description. With `showBuy` a button follows the skill's own link, or else the given one. */
  funcSkilltips(skillId: number, showBuy = false, linkId = 0) {
    UIManager.show(SKILL_TIP, [skillId, showBuy, linkId]);
  }

  /** Offers to use one of an item. */
  showUserItemTip(itemId: string, text: string) {
    UIManager.show(USE_ITEM_TIP, [itemId, text]);
  }
}
