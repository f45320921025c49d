/*
 * Lays out the ranking page in three columns: the prizes at the left, the ranking in the middle,
 * the log and the link to the guide at the right. The small functions below turn a prize band's
 * number into positions, so that its ground, title and rewards move together. The names given to
 * the nodes are the fields through which RecoveryRankMediator fills them.
 */
import { box, image, label, panel, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { color, fontSize, gap, text } from '../../ui/theme';
import { countDown } from '../../ui/widgets/CountDown';
import { rankList } from '../../ui/widgets/RankList';
import { rewardRow } from '../../ui/widgets/RewardRow';
import { hoursFormat } from './activityTime';

const LEFT = 250;
/** Leaves room for days and a clock. */
const TIME = 112;
/**
 * Each column starts where the one before it ends, plus a gap, so a new LEFT or width shifts those
 * to its right.
 */
const middle = { x: LEFT + gap.item, width: 456 } as const;
const right = { x: middle.x + middle.width + gap.item, width: 329 } as const;
const { height } = pageSize;
const centred = { width: LEFT, align: 'center' } as const;

/**
 * The top of a prize band, counted from 0: 62, 190, 318 and 446. The grounds are 120 high in steps
 * of 128, which leaves 8 between them.
 */
const band = (place: number) => 62 + place * 128;
const title = (words: string, place: number) =>
  label({ ...text.heading, ...centred, text: words, y: band(place) });
const ground = (place: number) =>
  image({ skin: 'Common/panel.png', x: 12, y: band(place) - gap.item, width: LEFT - 24, height: 120 });
const prizes = (place: number) => ({ x: 20, y: band(place) + 36, width: LEFT - 40 });

/**
 * The two countdowns share one spot: showActivityTime stops lb_sysTime when it shows lb_endless.
 */
export const RecoveryRankUI = view(
  'ui.modules.GoldRecovery.RecoveryRankUI',
  box(pageSize, [
    image({ skin: 'bigImage/GoldRecovery/bg_dajinpaihang.jpg', width: LEFT, height }),
    ...[0, 1, 2, 3].map(ground),
    label({ ...text.overlay, fontSize: fontSize.body, text: '活动时间：', x: gap.item, y: 20 }),
    countDown({ name: 'lb_sysTime', format: hoursFormat, x: TIME, y: 20 }),
    countDown({ name: 'lb_endless', color: color.enough, x: TIME, y: 20 }),
    image({ skin: 'GoldRecovery/font_diyiming.png', x: 65, y: band(0) - 4, width: 120, height: 34 }),
    title('第二名', 1),
    title('第三名', 2),
    title('第四至十名', 3),
    rewardRow({ name: 'list_item1', ...prizes(0) }),
    rewardRow({ name: 'list_item2', ...prizes(1) }),
    rewardRow({ name: 'list_item3', ...prizes(2) }),
    rewardRow({ name: 'list_item4', ...prizes(3) }),

    rankList({ name: 'ranking', ...middle, height, columns: ['角色排行', '获得元宝'] }),

    image({ skin: 'Common/panel.png', ...right, height }),
    label({ ...text.heading, ...right, text: '打金记录', y: gap.edge, align: 'center' }),
    panel({ name: 'panel_record', x: right.x + gap.wide, y: 56, width: 290, height: 466 }),
    label({
      name: 'lb_gonglue',
      ...text.body,
      ...right,
      color: color.enough,
      underline: true,
      text: '打金攻略>>',
      y: 526,
      height: gap.thumb,
      align: 'center',
      valign: 'middle',
    }),
  ]),
);
