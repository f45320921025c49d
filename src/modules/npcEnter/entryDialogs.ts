/*
 * Runs the two windows through which an NPC or an activity lets the player travel, enter a dungeon
 * or exchange goods. A shared base keeps the table row it was opened with, fills in description
 * and drops, and carries out a button's action by the row's type. The subclasses supply the view
 * and pass on the index of the clicked button. Teleports and dungeons close the window once the
 * request is on its way, whereas an exchange leaves it open.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { ConfigModel } from '../../core/helpers/ConfigModel';
import { MoneyType } from '../../core/helpers/goods';
import { Lang } from '../../core/Lang';
import { CloseHandle } from '../../ui/CloseHandle';
import { dialogInset } from '../../ui/frame/dialogFrame';
import { UIBase } from '../../ui/UIBase';
import { UiModel } from '../../ui/UiModel';
import { currencyOf } from '../../ui/widgets/currency';
import { SceneProxy } from '../../world/scene/SceneProxy';
import { actions, LimitActivityEnterUI, NpcEnterModuleUI } from './NpcEnterUI';
import { EntryKind, type NpcEnterVo, TIP_NO_EXCHANGE_LEFT } from './tables';
import { TIP_EXCHANGE } from './terms';

/**
 * Text put before the number of exchanges left.
 */
const TEXT_LEFT = 3338;

type EntryView = InstanceType<typeof NpcEnterModuleUI | typeof LimitActivityEnterUI>;

export abstract class EntryDialog<V extends EntryView = EntryView> extends UIBase<V, NpcEnterVo> {
  protected override _loadAssets = [`${UiModel.UI_PATH}NpcEnter.atlas`];
  /**
   * Set at each opening. The button handlers read it when they run, so one view serves one entry
   * after another.
   */
  protected _entry!: NpcEnterVo;

  /**
   * Called once from initMdr, before there is an entry: handlers made here may read _entry later,
   * but the method itself must not.
   */
  protected abstract makeView(): V;

  protected override initMdr() {
    const ui = (this._view = this.makeView());
    new CloseHandle(this, ui.btn_close);
    ui.on('undisplay', this, () => ConfigModel.playGameSound('opt_6'));
  }

  protected override opened(entry: NpcEnterVo) {
    this._entry = entry;
    this._view.html_desc.html = entry.describe;
    this._view.list_item.showItems(entry.drops);
    this.mobileScaleShow(this._view);
  }

  /** What the entry's button at that place does. */
  protected act(index: number) {
    const { copyProxy, tabBase } = Global.model;
    const { type, btnTransfers } = this._entry;
    // An empty transfers column splits into one empty string, so this also stops a button that has
    // nothing behind it.
    const target = btnTransfers[index];
    if (!target) return;
    // Returns before hide(), so the player can exchange again.
    if (type === EntryKind.EXCHANGE) return exchange(target);
    if (type === EntryKind.TRANSFER) {
      // If the teleport is not sent, the window stays open.
      if (!SceneProxy.instance.sendSwitchMapFree(target)) return;
    } else if (type === EntryKind.COPY && tabBase.tbMapPublicData[target]?.checkCanEnter(true))
      copyProxy.sendInCopyMap(target);
    else return;
    this.hide();
  }
}

/**
 * Takes a target such as "12,2": exchange 12, kind 2, the double one. The checks run from the
 * count left to the cost, and the request goes out only from the callback of spend. An id without
 * a row does nothing.
 */
function exchange(target: string) {
  const { npcEnter, npcEnterProxy, tabBase, tips } = Global.model;
  const [id, kind] = target.split(',').map(Number);
  const row = tabBase.npcExchangeVos[id];
  if (npcEnter.npcExchangeTime <= 0) tips.showTip(TIP_NO_EXCHANGE_LEFT);
  else if (row?.checkExchange(kind, true))
    currencyOf(MoneyType.GOLD).spend(row.goldFor(kind), TIP_EXCHANGE, () =>
      npcEnterProxy.npcExchangeRqst(kind, id),
    );
}

/** An NPC's words, and a button for each thing that he offers. */
export class NpcEnterMediator extends EntryDialog<InstanceType<typeof NpcEnterModuleUI>> {
  override get mdrName() {
    return 'NpcEnterMediator';
  }

  protected override makeView() {
    const ui = new NpcEnterModuleUI();
    ui.list_mapBtn.renderHandler = ({ btn_1 }, index) => (btn_1.label = this._entry.btnArrs[index]);
    ui.list_mapBtn.selectHandler = (index) => {
      if (index < 0) return;
      // Clears the selection so that the same button can be chosen again; the test above ignores
      // the -1.
      ui.list_mapBtn.selectedIndex = -1;
      this.act(index);
    };
    return ui;
  }

  protected override registerN() {
    // The count is written only when the event arrives; until then the line stays empty, as
    // opened() leaves it.
    this.subscribe(EventEnum.NPC_EXCHANGE_INFO, () => {
      this._view.lb_left.text = Lang.get(TEXT_LEFT) + Global.model.npcEnter.npcExchangeTime;
    });
  }

  protected override opened(entry: NpcEnterVo) {
    const ui = this._view;
    const { width, height, space } = actions;
    // split() gives at least one name, so columns is never 0 in the division below. Five names
    // make 4 columns and 2 rows; twenty would need 5 rows and are held to 3.
    const columns = Math.min(entry.btnArrs.length, actions.columns);
    const rows = Math.min(Math.ceil(entry.btnArrs.length / columns), actions.rows);
    ui.list_mapBtn.repeatX = columns;
    // Each cell brings a space along, and the last one is taken off: two columns are 2 * 140 +
    // space wide.
    ui.list_mapBtn.size(columns * (width + space) - space, rows * (height + space) - space);
    // Must follow the sizing of the list, and precede super.opened(), which shows the view at its
    // final height.
    ui.height = actions.y + ui.list_mapBtn.height + dialogInset.bottom;
    super.opened(entry);
    // Must follow super.opened(): the render handler takes its labels from _entry, which would
    // still be the previous entry.
    ui.list_mapBtn.array = entry.btnArrs;
    ui.img_sign.skin = `bigImage/NpcEnter/${entry.type === EntryKind.EXCHANGE ? 'exchange' : 'travel'}.jpg`;
    // Removes the count of an earlier opening.
    ui.lb_left.text = '';
    // parseInt stops at the first comma, so "7,1;7,2" asks about exchange 7 alone.
    if (entry.type === EntryKind.EXCHANGE && entry.transfers)
      this.inquire(() => Global.model.npcEnterProxy.npcExchangeOpenRqst(parseInt(entry.transfers, 10)));
  }
}

/** An activity's description, and the way into its map. */
export class LimitActEnterMediator extends EntryDialog<InstanceType<typeof LimitActivityEnterUI>> {
  override get mdrName() {
    return 'LimitActEnterMediator';
  }

  protected override makeView() {
    const ui = new LimitActivityEnterUI();
    ui.btn_go.on('click', this, () => this.act(0));
    return ui;
  }

  protected override opened(entry: NpcEnterVo) {
    super.opened(entry);
    // The second part of the conditions names the picture: "5;name7" gives NpcEnter/name7.png.
    this._view.lb_title.skin = `NpcEnter/${entry.enterConditions[1]}.png`;
  }
}
