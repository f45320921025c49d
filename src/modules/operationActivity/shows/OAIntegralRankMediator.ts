/*
 * Shows the player's points and place beside a board that holds either the reward rows or the
 * ranking. The button in the side panel flips a kept choice and then runs `onUpDateInfo`, the same
 * method that redraws the page from `_panelVo`, so the switch itself asks nothing of the server.
 * Reward rows come from the event's subs through `OAIntegralRankRewardRender`, ranking rows from
 * `rankInfo`.
 */
import { TEXT_PLACE, TEXT_UNRANKED } from '../../../core/commonWords';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { box, button, image, label, list, view } from '../../../kit/display/layout';
import { activityBody, activityHead, rowList } from '../../../ui/activity/activityLayout';
import { ActivityPage } from '../../../ui/activity/ActivityPage';
import type { SubState } from '../../../ui/activity/claims';
import { SubRow, type SubText } from '../../../ui/activity/SubRow';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { HelpNotesHandle } from '../../../ui/HelpNotesHandle';
import { gap, text } from '../../../ui/theme';
import { sideButton } from '../../../ui/widgets/controls';
import { rankList } from '../../../ui/widgets/RankList';

const TIP_RULES = 722;
const TEXT_TO_RANKING = 3322;
const TEXT_TO_REWARDS = 3323;

const board = { ...activityBody, width: 800 } as const;
/**
 * The side panel takes what the board leaves of the page: it starts one gap after the board's 800
 * pixels and ends at the page's right edge.
 */
const side = {
  ...activityBody,
  x: board.width + gap.item,
  width: pageSize.width - board.width - gap.item,
} as const;

/** The rewards of these places come by mail. */
export class OAIntegralRankRewardRender extends SubRow {
  constructor() {
    super();
    this.width = board.width;
    // Nothing is claimed in these rows, so the button goes and the awards move out to the row's
    // edge.
    this.btn_get.visible = false;
    this.list_award.right = gap.edge;
  }

  protected describe({ subData }: SubState): SubText {
    return { title: Lang.get(TEXT_PLACE, subData.clientParam) };
  }
}

const IntegralRankUI = view(
  'ui.modules.OperationActivity.IntegralRankUI',
  box(pageSize, [
    ...activityHead('bigImage/OperationActivity/rank.jpg'),
    list({ name: 'list_award', cell: OAIntegralRankRewardRender, ...board, ...rowList }),
    rankList({ name: 'ranking', ...board, columns: ['名字', '积分'] }),
    box(side, [
      image({ skin: 'Common/panel.png', left: 0, right: 0, top: 0, bottom: 0 }),
      button({ name: 'btn_help', skin: 'Common/btn_help.png', right: 10, y: 10 }),
      label({ ...text.caption, text: '我的积分', centerX: 0, y: 56 }),
      label({ name: 'text_value', ...text.title, centerX: 0, y: 90 }),
      label({ ...text.caption, text: '我的排名', centerX: 0, y: 170 }),
      label({ name: 'text_rank', ...text.title, centerX: 0, y: 204 }),
      sideButton({ name: 'btn_rank', centerX: 0, bottom: gap.wide }),
    ]),
  ]),
);

/** The rewards of a ranking by points, or the ranking itself. `count` is the player's score, `param` his place. */
export class OAIntegralRankMediator extends ActivityPage<InstanceType<typeof IntegralRankUI>> {
  private readonly _showsRanking = this.choice(() => false);

  override get mdrName() {
    return 'OAIntegralRankMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new IntegralRankUI());
    new HelpNotesHandle(ui.btn_help, TIP_RULES);
    // The choice must change before the redraw, which reads it.
    ui.btn_rank.on('click', this, () => {
      this._showsRanking.pick(!this._showsRanking.value);
      this.onUpDateInfo();
    });
  }

  protected onUpDateInfo() {
    const { _view: ui } = this;
    const showsRanking = this._showsRanking.value;
    const { count, param, rankInfo } = this._panelVo;
    // The button names the view it leads to, not the one in sight.
    ui.btn_rank.label = Lang.get(showsRanking ? TEXT_TO_REWARDS : TEXT_TO_RANKING);
    ui.text_value.text = String(count);
    // Place 0 means that the player is not ranked, and words stand in for the number.
    ui.text_rank.text = param ? String(param) : Lang.get(TEXT_UNRANKED);
    // List and ranking are laid out on the same `board` area, so exactly one of them may be
    // visible.
    ui.list_award.visible = !showsRanking;
    ui.ranking.visible = !!showsRanking;
    // The ranking is not filled while it is hidden. That is enough, because switching to it comes
    // through this method again.
    if (!showsRanking) return void (ui.list_award.array = this.subs);
    // The texts follow the order of the columns declared in the view, name and then points. The
    // player's own row is built from `param` and `count`, so it does not depend on his being in
    // `rankInfo`.
    ui.ranking.show({
      entries: rankInfo.map(({ rank, name, value }) => ({ place: rank, texts: [name, value] })),
      own: { place: param, texts: [Global.model.user.data.commonData.name, count] },
    });
  }
}
