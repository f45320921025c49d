/*
 * Runs the hall's page of the experience dungeon: it lists the tiers, shows how many entries are
 * left or how to get more, and sends the player in. The settings come as strings from the
 * constants table and are turned into numbers where they are used. Opening the page asks the
 * server for the counts and draws at once from the model; four events then redraw it. The list,
 * the labels and the scroll position all rest on nextTier().
 */
import { TIP_NONE_LEFT } from '../../../core/commonWords';
import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { type EntryOffer, isOpenAtTop, offerEntry } from '../../../ui/copy/EntryOffer';
import { HelpNotesHandle } from '../../../ui/HelpNotesHandle';
import { UIBase } from '../../../ui/UIBase';
import { UIEnum } from '../../../ui/UIEnum';
import { UIHelper } from '../../../ui/UIHelper';
import { UIManager } from '../../../ui/UIManager';
import { EXP_TRAIL } from '../terms';
import { NewExpCopyUI } from './NewExpCopyUI';

const TIP_RULES = 282;
const TIP_ALREADY_THERE = 531;
const TIP_NO_ROOM = 666;
const TEXT_NEEDS_NOBILITY = 3726;
const TEXT_ALL_USED = 3728;
const EXP_POPUP = 2;

const constant = (key: string) => Global.model.expCopy.getexpConstantByKey(key);
const tiers = () => Object.values(Global.model.tabBase.ExpCopyBaseData);
/** Its place among the tiers; their number when all are open. */
function nextTier(): number {
  // Takes the tiers to stand in rising order of level. With needs of 10, 20 and 30 and a player at
  // 20, the third is the first closed one: the result is 2, and 2 - 1 is the index of the highest
  // open tier.
  const closed = tiers().findIndex(({ checklv }) => Number(checklv) > Global.model.user.lv);
  return closed < 0 ? tiers().length : closed;
}

function entryOffer(): EntryOffer {
  // The constant is "item,count": "7,5" would give the item "7", still a string, and the count 5.
  const [itemId, count] = constant('buyCost').split(',');
  const buy = () => Global.model.expCopyProxy.copyBuyCount();
  return { itemId, count: Number(count), allowance: 'expCopy', popupType: EXP_POPUP, buy };
}

/** The hall's page of the experience dungeon. */
export class NewExpCopyMediator extends UIBase<InstanceType<typeof NewExpCopyUI>> {
  override get mdrName() {
    return 'NewExpCopyMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new NewExpCopyUI());
    // enter() compares this with the current map and then sends it, so it has to be set before the
    // button can be used.
    Global.model.expCopy.expID = constant('mapid');
    // While no tier is open nextTier() is 0, and -1 matches no row.
    ui.list_level.renderHandler = (cell, index) => (cell.isCurrent = index === nextTier() - 1);
    ui.btn_go.on('click', this, this.enter);
    ui.btn_trail.on('click', this, () => {
      if (Global.model.systemPrem.checkSysOpen(GameEnum.ID_DENGJISHILIAN, true)) UIManager.show(EXP_TRAIL);
    });
    new HelpNotesHandle(ui.btn_help, TIP_RULES);
  }

  protected override registerN() {
    this.subscribe(EventEnum.EXP_COPY_UPDATE, this.refresh);
    this.subscribe(EventEnum.LIMIT_SHOP_COUNT, this.refresh);
    this.subscribe(EventEnum.BAG_CHANGE, this.refresh);
    this.subscribe(EventEnum.UPDATE_LV, this.refresh);
  }

  protected override opened() {
    // Nothing waits for the answer; a later EXP_COPY_UPDATE redraws the page.
    Global.model.expCopyProxy.ExpCopyInfoRequst();
    this.refresh();
    // Comes after refresh(), which gives the list its rows.
    this._view.list_level.scrollTo(nextTier() - 1);
  }

  private refresh() {
    const ui = this._view;
    // Past the last tier at() gives undefined, and that switches from the next level to the label
    // for all open.
    const next = tiers().at(nextTier());
    this.showEntries();
    ui.lb_lv.visible = ui.lb_tip.visible = !!next;
    ui.lb_max.visible = !next;
    if (next) ui.lb_lv.text = Global.model.user.getRoleLvStrByLv(Number(next.checklv));
    // Set again although the table stays the same, since colours and the current mark follow the
    // player's level.
    ui.list_level.array = tiers();
  }

  private showEntries() {
    const { expCopy, noble } = Global.model;
    const { btn_go, entries } = this._view;
    const offer = entryOffer();
    const buyVip = Number(constant('buyVip'));
    UIHelper.showBtnRedPoint(btn_go, expCopy.expCount > 0);
    // The first case that holds decides. Nobility is asked for only while nothing has been bought:
    // with buyVip 3, a player of nobility 2 and buyCount 0 is told of level 3, but with buyCount 1
    // he goes on to the next case. The last case passes no offer.
    if (expCopy.expCount > 0) entries.show(expCopy.expCount, offer);
    else if (!expCopy.buyCount && noble.NobleLv < buyVip)
      entries.show(Lang.get(TEXT_NEEDS_NOBILITY, `贵宾${buyVip}级`), offer);
    else if (isOpenAtTop(offer)) entries.show(expCopy.expCount, offer);
    else entries.show(Lang.get(TEXT_ALL_USED));
  }

  private enter() {
    const { copyProxy, expCopy, props, scene, tips } = Global.model;
    if (expCopy.expCount <= 0)
      return isOpenAtTop(entryOffer()) ? offerEntry(entryOffer()) : tips.showTip(TIP_NONE_LEFT);
    if (expCopy.expID === scene.currentMapID) return tips.showTip(TIP_ALREADY_THERE);
    // Exactly bagNum free cells will do: if 10 are asked for, 9 are refused. Agreeing to the tip
    // opens the bag and does not enter.
    if (props.emptyCellNum < Number(constant('bagNum')))
      return tips.showTip(TIP_NO_ROOM, (yes) => yes && UIManager.show(UIEnum.BAG));
    copyProxy.sendInCopyMap(expCopy.expID);
  }
}
