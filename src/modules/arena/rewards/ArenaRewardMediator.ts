/*
 * Shows the daily and the season's rewards in two lists that share one place, with tabs to choose
 * between them. Opening fills both from the arena's model and then asks the server for news.
 * `ARENA_CHALLENGE_REWARD` redraws the daily list and the red dot; the season's list is set on
 * opening only.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { box, button, dialog, list, richText, tab } from '../../../kit/display/layout';
import { CloseHandle } from '../../../ui/CloseHandle';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { HongdianManager } from '../../../ui/hongdian/HongdianManager';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { arenaAtlas } from '../look';
import { ArenaEveryDayRewardItem, ArenaRewardItem, rewardRowSize } from './rows';

const TEXT_RULE = 3839;
/**
 * Index of `item1` in the tab bar; every other index shows the daily list.
 */
const SEASON_TAB = 1;
const { top, side, bottom } = dialogInset;
const { width } = rewardRowSize;
const tabLook = {
  skin: 'Common/tab.png',
  width: 140,
  height: gap.thumb,
  labelSize: fontSize.body,
  labelColors: color.bright,
} as const;
/**
 * Both lists use these bounds, so only one of them may be visible at a time. Four rows fit without
 * scrolling.
 */
const rows = {
  x: side,
  y: top + 52,
  width,
  height: 4 * (rewardRowSize.height + gap.tight),
  spaceY: gap.tight,
  selectEnable: false,
} as const;

export const ArenaRewardUI = dialog(
  'ui.modules.Daily.ArenaRewardUI',
  box({ width: width + 2 * side, height: 548 }, [
    dialogFrame('Arena/rewardTitle.png'),
    tab({ name: 'tab', x: side, y: top, width: 288, height: gap.thumb }, [
      button({ name: 'item0', ...tabLook, label: '每日奖励' }),
      button({ name: 'item1', ...tabLook, label: '赛季奖励', x: 148 }),
    ]),
    list({ name: 'everyDayList', cell: ArenaEveryDayRewardItem, ...rows }),
    list({ name: 'list_reward', cell: ArenaRewardItem, ...rows, visible: false }),
    richText({ name: 'des', ...text.caption, x: side, y: 548 - bottom - 26, width, align: 'center' }),
  ]),
);

/** The rewards of the day's fights, and those of the season. */
export class ArenaRewardMediator extends UIBase<InstanceType<typeof ArenaRewardUI>> {
  protected override _loadAssets = arenaAtlas();

  override get mdrName() {
    return 'ArenaRewardMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new ArenaRewardUI());
    this.mobileScaleShow(ui);
    new CloseHandle(this, ui.btn_close);
    ui.des.html = Lang.get(TEXT_RULE);
    // The layout starts with the season's list hidden, which agrees with the first tab.
    ui.tab.selectHandler = (index) => {
      ui.list_reward.visible = index === SEASON_TAB;
      ui.everyDayList.visible = index !== SEASON_TAB;
    };
  }

  protected override registerN() {
    this.subscribe(EventEnum.ARENA_CHALLENGE_REWARD, this.refresh);
  }

  protected override opened() {
    const { arena, arenaProxy } = Global.model;
    this._view.list_reward.array = arena.getArenaLevelAward();
    // Each opening begins at the daily rewards, whichever tab was left open.
    this._view.tab.selectedIndex = 0;
    // Shows what is already known, so that the list is not empty or old while the server is asked.
    this.refresh();
    this.inquire(() => arenaProxy.send_2608());
  }

  private refresh() {
    const { arena } = Global.model;
    this._view.everyDayList.array = arena.everyDayReward;
    // The dot hangs on the whole tab bar, so its place is counted from there: x 140 - 18 = 122 and
    // y -7 is the upper right corner of the first, daily tab.
    HongdianManager.instance.setHongdian(this._view.tab, arena.hasRewardCanReceive, tabLook.width - 18, -7);
  }
}
