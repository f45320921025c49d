/*
 * Turns the table of noble levels into two columns of allowances. A fixed list of lines pairs a
 * caption with a function that words one level's row, and turnTo decides which level the second
 * column shows. Opening, news of the level and the two arrow buttons all go through turnTo; a
 * change of the player's attributes refreshes the head alone.
 */
import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { color } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { crownOf } from './NobleHead';
import { NobleUI } from './NobleUI';
import type { Allowance, NobleVo } from './tables';

const TOP_UP_PAGE = 2;

/**
 * This maker and the next return readers that accept a missing row: a level without one reads as 0
 * 次 or as a dash.
 */
const times = (column: Allowance) => (row?: NobleVo) => `${row?.[column] ?? 0} 次`;
const opens = (column: keyof NobleVo) => (row?: NobleVo) => (row?.[column] ? '开启' : '—');

type Line = readonly [name: () => string, read: (row?: NobleVo) => string];
/**
 * The dungeon's name is looked up when a row is drawn, not when the list of lines is built. If no
 * name is found for the column, just the suffix remains.
 */
const ofDungeon = (column: Allowance): Line => [
  () => `${contributions.dungeonsWithAllowance?.[column]?.name() ?? ''}每日可购`,
  times(column),
];

const allowances: readonly Line[] = [
  [() => '稀有首领每日可购', times('worldBuy')],
  [() => '深渊首领每日可购', times('abyssBuy')],
  [() => '经验副本每日可购', times('expCopy')],
  ...(['treasure1Copy', 'goldCopy', 'treasure2Copy', 'weaponGod1', 'weaponGod2'] as const).map(ofDungeon),
  [() => '竞技场每日可购', times('arenaBuy')],
  [() => '竞技场快速挑战', opens('arenaCanQuick')],
  [() => '寻宝仓库', opens('lotteryPackages')],
];

/** What each level of nobility allows, beside what the player has. It opens at his next level. */
export class NobleMediator extends UIBase<InstanceType<typeof NobleUI>> {
  private _shown = 1;

  override get mdrName() {
    return 'NobleMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new NobleUI());
    ui.btn_prev.on('click', this, () => this.turnTo(this._shown - 1));
    ui.btn_next.on('click', this, () => this.turnTo(this._shown + 1));
    ui.btn_topUp.on('click', this, () => UIManager.jumpPage(UIEnum.NOBLE, TOP_UP_PAGE));
    ui.list_allowance.renderHandler = (row, index) => {
      const { NobleConfigObj: levels, NobleLv } = Global.model.noble;
      const [name, read] = allowances[index];
      row.img_band.visible = index % 2 === 0;
      row.lb_name.text = name();
      row.lb_now.text = read(levels[NobleLv]);
      row.lb_then.text = read(levels[this._shown]);
      // Compares the finished texts, so that counts and on/off lines are judged alike: 3 次 against
      // 2 次 at a higher level is highlighted. At the player's own level or below nothing is.
      const isMore = this._shown > NobleLv && row.lb_then.text !== row.lb_now.text;
      row.lb_then.color = isMore ? color.enough : color.bright;
    };
  }

  protected override registerN() {
    // News of the level runs the whole opening again, so the page goes back to the level after the
    // player's, wherever he had leafed to.
    this.subscribe(EventEnum.NOBLE_INFO, this.opened);
    this.subscribe(EventEnum.UPDATE_ROLE_ATTRI, () => this._view.head.refresh());
  }

  protected override opened() {
    this._view.head.refresh();
    this.turnTo(Global.model.noble.NobleLv + 1);
  }

  private turnTo(wanted: number) {
    const ui = this._view;
    const { NobleConfigObj: levels, MaxLv } = Global.model.noble;
    // Keeps the level within 1 and MaxLv. With MaxLv 15, a player at 15 opens with a wish for 16
    // and sees 15 in both columns.
    const lv = (this._shown = Math.min(Math.max(wanted, 1), MaxLv));
    ui.btn_prev.disabled = lv === 1;
    ui.btn_next.disabled = lv === MaxLv;
    ui.img_crown.skin = crownOf(lv);
    ui.lb_shown.text = ui.lb_column.text = `贵宾 ${lv} 级`;
    ui.lb_need.text = `累计充值 ${levels[lv]?.needRecharge ?? 0} 元宝`;
    ui.attributes.showOnly(levels[lv]?.propertys ?? []);
    // The lines are the same for each level; they are assigned again so that the rows are drawn
    // with the new _shown, which must be set before.
    ui.list_allowance.array = allowances;
  }
}
