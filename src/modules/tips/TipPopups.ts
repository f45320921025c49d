import { Single } from '../../core/single';
import { UIManager } from '../../ui/UIManager';
import type { TaskRewards } from './small/TaskTip';
import {
  MAP_ENTER_TIP,
  LOW_HEALTH,
  TEXT_TIP,
  CHARGE_TIP,
  TASK_TIP,
  SUIT_TIPS,
  SKILL_TIP,
  USE_ITEM_TIP,
} from './terms';

const bossNotices = () => import('./prompts/bossNotices');
const bagFullTip = () => import('./small/bagFullTip');

/** The half of `TipManager` that opens the small windows. It loads before the login, so it holds none of their code. */
export class TipPopups extends Single {
  // ---------------------------------------------------------------- on the map

  /** Recommends gift packs for a map; the transfer goes on from there. */
  showMapEnterTip(enterTipId: number, transferId: string | number) {
    UIManager.show(MAP_ENTER_TIP, [enterTipId, transferId]);
  }

  hideMapEnterTip() {
    UIManager.hide(MAP_ENTER_TIP);
  }

  /** Warns of low health. The caller asks `user.isshowHptips` first. */
  showhptips() {
    if (!UIManager.isShow(LOW_HEALTH)) UIManager.show(LOW_HEALTH);
  }

  /** Once the warning has been seen, this also keeps it away for a moment when it is closed already. */
  hidehptips() {
    const made = UIManager.allModuleInstance[LOW_HEALTH];
    if (made) made.hide();
    else UIManager.hide(LOW_HEALTH);
  }

  async updateNewRareBossTip(bossId: string, isAlive: boolean) {
    (await bossNotices()).rare.update(bossId, isAlive);
  }

  async hideNewRareBossTip(bossId: string) {
    (await bossNotices()).rare.hide(bossId);
  }

  async updateNewFieldBossTip(bossId: string, isAlive: boolean) {
    (await bossNotices()).field.update(bossId, isAlive);
  }

  async hideNewFieldBossTip(bossId: string) {
    (await bossNotices()).field.hide(bossId);
  }

  // ---------------------------------------------------------------- at a button of the main screen

  /** A text of the language table, at the pointer. */
  showCommonTips(textId: number) {
    if (!UIManager.isShow(TEXT_TIP)) UIManager.show(TEXT_TIP, textId);
  }

  hideCommonTips() {
    UIManager.hide(TEXT_TIP);
  }

  chargeTips() {
    if (!UIManager.isShow(CHARGE_TIP)) UIManager.show(CHARGE_TIP);
  }

  hideChargeTips() {
    UIManager.hide(CHARGE_TIP);
  }

  /** A bubble above a point of the stage. */
  async showBagFullTip(x: number, y: number) {
    (await bagFullTip()).showBagFullTip(x, y);
  }

  async hideBagFullTip() {
    (await bagFullTip()).hideBagFullTip();
  }

  /** What a task gives, beside the task panel. `side` is the edge of the stage that the offset counts from. */
  showPcTaskTip(task: TaskRewards, offset = -248, side: 0 | 1 | 2 = 2) {
    if (!UIManager.isShow(TASK_TIP)) UIManager.show(TASK_TIP, [task, offset, side]);
  }

  hidePcTaskTip() {
    UIManager.hide(TASK_TIP);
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

  hideUserItemTip() {
    UIManager.hide(USE_ITEM_TIP);
  }
}
