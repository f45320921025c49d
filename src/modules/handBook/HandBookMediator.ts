/*
 * Draws the handbook page: a grid of cards and, for the selected one, its monster, its attributes
 * and the cost of its next level. The list's selected index holds the choice, and the chosen entry
 * is looked up through it in the entries stored on opening. Paying sends a request and changes
 * nothing here; the page is redrawn when the proxy has updated the model and raised its event.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { color } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { UIHelper } from '../../ui/UIHelper';
import type { HandBookItemUI } from './HandBookUI';
import { HandBookUI } from './HandBookUI';
import type { HandBookEntryVo } from './tables';

/** The cards, and the chosen one with its monster, its attributes and the button that raises it. */
export class HandBookMediator extends UIBase<InstanceType<typeof HandBookUI>> {
  private _entries: HandBookEntryVo[] = [];

  override get mdrName() {
    return 'HandBookMediator';
  }

  private get chosen(): HandBookEntryVo | undefined {
    return this._entries[this._view.list_card.selectedIndex];
  }

  protected override initMdr() {
    const ui = (this._view = new HandBookUI());
    ui.list_card.renderHandler = (cell, index) => this.drawCard(cell, index);
    ui.list_card.selectHandler = () => this.refresh();
    ui.cost.onPay = () => this.chosen && Global.model.handBookProxy.raise(this.chosen.id);
  }

  protected override registerN() {
    this.subscribe(EventEnum.HANDBOOK_INFO, this.refresh);
    this.subscribe(EventEnum.HANDBOOK_UP, this.refresh);
    // The bag decides which cards can be raised, so the cells are redrawn for their red dots.
    this.subscribe(EventEnum.BAG_CHANGE, () => this._view.list_card.refresh());
  }

  /** It opens at the card that the player came with, else at the first that can be raised. */
  protected override opened(params: unknown) {
    const { handBook } = Global.model;
    const { list_card: cards } = this._view;
    // A lone item id and an array that starts with one come out alike; without params the item is
    // undefined.
    const [item] = [params].flat();
    // List and page share one array, so an index means the same entry in both. It is set before
    // the index, because a selection leads to refresh(), which reads it.
    const entries = (cards.array = this._entries = handBook.entries);
    const wanted =
      entries.find(({ typeitemid }) => typeitemid === item) ?? entries.find((one) => handBook.canRaise(one));
    cards.selectedIndex = wanted ? entries.indexOf(wanted) : 0;
    cards.scrollTo(cards.selectedIndex);
    // Draws the page whether or not setting the index has already done so.
    this.refresh();
  }

  private drawCard(cell: InstanceType<typeof HandBookItemUI>, index: number) {
    const { handBook, scene } = Global.model;
    const entry = this._entries[index];
    const level = handBook.levelOf(entry);
    cell.img_card.skin = `${Global.iconBossHeadPath}${scene.monsterTemps[entry.monsterId]?.bossHead}.png`;
    cell.img_card.gray = !level;
    cell.lb_name.text = entry.name;
    cell.lb_level.text = level ? `${level} 级` : '未激活';
    cell.lb_level.color = level ? color.enough : color.caption;
    cell.img_select.visible = entry === this.chosen;
    UIHelper.showBtnRedPoint(cell, handBook.canRaise(entry));
  }

  private refresh() {
    const { _view: ui, chosen } = this;
    const { handBook } = Global.model;
    ui.list_card.refresh();
    if (!chosen) return;
    const level = handBook.levelOf(chosen);
    const next = handBook.rowOf(chosen.id, level + 1);
    ui.lb_title.text = level ? `${chosen.name} · ${level} 级` : chosen.name;
    ui.figure.showMonster(chosen.monsterId);
    // Level 0 has no row, so the current attributes are empty beside those of level 1. At the last
    // level there is no next row, and the cost is hidden.
    ui.attributes.show(handBook.rowOf(chosen.id, level)?.propertys ?? [], next?.propertys);
    ui.cost.visible = !!next;
    if (next) ui.cost.show('consumItem', `${chosen.typeitemid},${next.cost}`);
  }
}
