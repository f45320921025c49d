import { Global } from '../../core/Global';
import { isFilledAnew } from '../../ui/frame/fillAnew';
import { HelpNotesHandle } from '../../ui/HelpNotesHandle';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { UIBase } from '../../ui/UIBase';
import type { CostRow } from '../../ui/widgets/CostRow';
import { watchHoldings } from '../../ui/widgets/currency';
import { zoomOf } from '../../ui/widgets/modelScale';
import type { SkillSlot } from '../../ui/widgets/SkillSlots';
import type { HorseEntry } from './HorseItem';
import { type HorseSkinUI, STAGE } from './HorseUI';
import type { TbHorse } from './tables';
import { TIP_HORSE_RULES } from './terms';

type PageView = Pick<
  InstanceType<typeof HorseSkinUI>,
  'horseList' | 'box_player' | 'figure' | 'nameImg' | 'power' | 'useBtn' | 'skillSp' | 'box_help' | 'cost'
> &
  ReturnType<UIBase['getView']>;

/** The row that an entry is drawn from. */
export type Looks = Pick<TbHorse, 'act' | 'scale' | 'pos' | 'costTypeArr' | 'costValueArr'>;

/** What the pages of mounts and of skins have in common. The selection stays with its entry when the list is sorted anew. */
export abstract class HorsePage<V extends PageView, E extends HorseEntry> extends UIBase<V, unknown> {
  private _entries: readonly E[] = [];
  /** None until the server has answered. */
  private readonly _chosen = this.choice<E>(() => this._entries.at(0));

  override get mdrName() {
    return 'HorseMediator';
  }

  protected get selected(): E | undefined {
    return this._chosen.value;
  }

  protected abstract makeView(): V;
  protected abstract entries(): readonly E[];
  protected abstract looksOf(entry: E): Looks;
  protected abstract skillsOf(entry: E): readonly SkillSlot[];
  protected abstract onActivite(entry: E): void;
  protected abstract onUse(entry: E): void;
  /** What only this page shows. */
  protected abstract onUpDateInfo(entry: E): void;

  protected override initMdr() {
    const ui = (this._view = this.makeView());
    new HelpNotesHandle(ui.box_help, TIP_HORSE_RULES);
    ui.horseList.clickHandler = (_cell, index) => this.selectHandler(this._entries[index]);
    ui.cost.onPay = () => this.selected && this.onActivite(this.selected);
    ui.useBtn.on('click', this, () => this.selected && this.onUse(this.selected));
    // The clicked cell may move when the list is sorted, so the page selects, not the list.
    ui.horseList.selectEnable = false;
    watchHoldings(ui, () => this.selected && this.setCurSelect());
  }

  /** A link may name the item that activates an entry, alone or first in its list. */
  protected override opened(params: unknown) {
    const [itemId] = [params].flat();
    const wanted = this.entries().find(({ needItem }) => needItem && needItem.id === itemId);
    if (wanted && !isFilledAnew()) this._chosen.pick(wanted);
    // Without an answer nobody knows what the player owns.
    this._view.visible = !!this._entries.length;
    if (!this._view.visible) return;
    this.setCurSelect();
    const { horseList } = this._view;
    if (!isFilledAnew()) horseList.scrollTo(horseList.selectedIndex);
  }

  protected selectHandler(entry: E) {
    this._chosen.pick(entry);
    this.setCurSelect();
  }

  protected setCurSelect() {
    const ui = this._view;
    ui.horseList.array = this._entries = this.entries();
    const entry = this.selected;
    if (!entry) return;
    const looks = this.looksOf(entry);
    ui.visible = true;
    ui.horseList.selectedIndex = this._entries.indexOf(entry);
    ui.useBtn.visible = !entry.isZb;
    ui.useBtn.gray = !entry.isActivity;
    ui.nameImg.skin = `${Global.horseUIPath}${entry.nameImg}.png`;
    ui.power.value = entry.curPower;
    const [x, y] = looks.pos.map(Number);
    ui.box_player.pos(x - STAGE.x, y);
    ui.figure.zoom = zoomOf(looks.scale);
    ui.figure.showRole(looks.act);
    ui.skillSp.show(this.skillsOf(entry));
    ui.skillSp.scale = Math.min(1, STAGE.width / ui.skillSp.width);
    ui.cost.visible = !entry.isActivity;
    if (!entry.isActivity) this.showCost(ui.cost, entry);
    this.onUpDateInfo(entry);
  }

  protected showCost(row: CostRow, entry: E) {
    const { costTypeArr, costValueArr } = this.looksOf(entry);
    row.show(costTypeArr, costValueArr);
    HongdianManager.instance.setHongdian(row.button, entry.isCanUp);
  }
}
