/*
 * Shows the boss contest as two lists in one place, the rewards by rank and the ranking itself,
 * with the player's own count and rank below. Opening sets the remaining time and starts with the
 * rewards. New data fills both lists, whichever is visible, so the button merely switches between
 * them.
 */
import { TEXT_UNRANKED } from '../../core/commonWords';
import { Lang } from '../../core/Lang';
import { box, button, label, view } from '../../kit/display/layout';
import { activityBody, activityHead } from '../../ui/activity/activityLayout';
import { type ActivityChoice, ActivityPage } from '../../ui/activity/ActivityPage';
import { contestTime } from '../../ui/activity/contestTime';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { HelpNotesHandle } from '../../ui/HelpNotesHandle';
import { gap, text } from '../../ui/theme';
import { sideButton } from '../../ui/widgets/controls';
import { rankList } from '../../ui/widgets/RankList';
import { TIP_BOSS_RANK_RULES } from './terms';

const TEXT_TO_RANKING = 3322;
const TEXT_TO_REWARDS = 3323;

/**
 * Both lists use this area; the height of 326 leaves room below for the player's own line at 542.
 */
const area = { ...activityBody, height: 326 } as const;

const CarnivalBossRankUI = view(
  'ui.modules.LongZhuangActivity.CarnivalBossRankUI',
  box(pageSize, [
    ...activityHead('bigImage/LongZhuangActivity/bosses.png', '剩余时间：'),
    button({ name: 'btn_help', skin: 'Common/btn_help.png', right: gap.item, y: gap.item }),
    rankList({ name: 'list_reward', ...area, columns: [] }),
    rankList({ name: 'list_rank', ...area, columns: ['名字', '击败首领'] }),
    label({ ...text.caption, text: '我的击败数：', x: gap.edge, y: 542 }),
    label({ name: 'lb_num', ...text.value, x: 136, y: 542 }),
    label({ ...text.caption, text: '我的排名：', x: 260, y: 542 }),
    label({ name: 'lb_rank', ...text.value, x: 359, y: 542 }),
    sideButton({ name: 'btn_rank', right: 0, bottom: 2 }),
  ]),
);

export class LongZhuangBossRankMediator extends ActivityPage<InstanceType<typeof CarnivalBossRankUI>> {
  override get mdrName() {
    return 'LongZhuangBossRankMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new CarnivalBossRankUI());
    new HelpNotesHandle(ui.btn_help, TIP_BOSS_RANK_RULES);
    // The list's own visibility is the state, so there is no flag to keep in step with it.
    ui.btn_rank.on('click', this, () => this.showRanking(!ui.list_rank.visible));
  }

  protected override opened(choice: ActivityChoice) {
    super.opened(choice);
    this._view.lb_time.text = contestTime(this._panelVo.mainData);
    this.showRanking(false);
  }

  protected onUpDateInfo() {
    const ui = this._view;
    const { count, param, rankInfo } = this._panelVo;
    // Keyed by the first number of the range: a clientParam of '4-10' would give 4. Two rows with
    // the same first number would leave only the later one.
    const byPlace = new Map(this.subs.map(({ subData }) => [Number.parseInt(subData.clientParam), subData]));
    // The whole range is shown as text, while the place finds the row again when the list asks for
    // its rewards. The texts are empty because this list has no columns.
    ui.list_reward.show({
      entries: [...byPlace].map(([place, row]) => ({
        place,
        range: row.clientParam,
        texts: [],
      })),
      rewards: (place) => byPlace.get(place)?.awardPars,
    });
    // The texts must follow the order of the list's columns, name before bosses defeated.
    ui.list_rank.show({
      entries: rankInfo.map(({ rank, name, value }) => ({ place: rank, texts: [name, value] })),
    });
    ui.lb_num.text = String(count);
    // A param of 0 or none means no rank yet, and gives the word for it instead of a number.
    ui.lb_rank.text = param ? String(param) : Lang.get(TEXT_UNRANKED);
  }

  /**
   * The single place that sets the visibility, so exactly one list shows. The button names the
   * list that a press will bring, not the one in view.
   */
  private showRanking(isShown: boolean) {
    const ui = this._view;
    ui.list_rank.visible = isShown;
    ui.list_reward.visible = !isShown;
    ui.btn_rank.label = Lang.get(isShown ? TEXT_TO_REWARDS : TEXT_TO_RANKING);
  }
}
