/*
 * Lays out the arena's page as a tree of nodes, with no behaviour but the way the season's
 * countdown is written. The named nodes are the handles by which other code fills, shows and hides
 * them. Portraits stand above the `FOOT` line; the counts and buttons lie on a panel below it.
 * Later nodes are drawn over earlier ones, so grounds and panels have to come before what lies on
 * them.
 */
import { DateUtils } from '../../../core/helpers/DateUtils';
import { box, button, image, label, view } from '../../../kit/display/layout';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { gap, text } from '../../../ui/theme';
import { goldButton, mainButton, sideButton } from '../../../ui/widgets/controls';
import { countDown } from '../../../ui/widgets/CountDown';
import { starRow } from '../../../ui/widgets/StarRow';
import { tierBadge } from '../TierBadge';

const portraitSize = { width: 420, height: 420 } as const;
/**
 * Both portraits stand on this line: each is 420 high, so its top is at 464 - 420 = 44. The panel
 * fills the page from here down.
 */
const FOOT = 464;
const VALUE_X = 112;
/**
 * Shared by the three lesser buttons, whose middle is 464 + 36 + 23 = 523, level with the main
 * button's 522. Counted from the right edge they take 20 to 130, 138 to 248 and 256 to 392, so
 * widening one means moving its neighbours.
 */
const small = { width: 120, height: 46, y: FOOT + 36 } as const;
/**
 * Row 0 lies at y 478, row 1 at 510 and row 2 at 542.
 */
const line = (n: number) => ({ x: gap.wide, y: FOOT + 14 + n * 32 });

export const ArenaUI = view(
  'ui.modules.Daily.ArenaUI',
  box(pageSize, [
    image({ skin: 'bigImage/Arena/ground.png', ...pageSize }),
    image({ name: 'img_role', x: 20, y: FOOT - portraitSize.height, ...portraitSize }),
    box({ name: 'box_chllange', right: 20, y: FOOT - portraitSize.height, ...portraitSize, clip: true }, [
      image({ name: 'img_matchrole', skin: 'bigImage/Daily/BlackMask.png', ...portraitSize }),
    ]),
    image({ skin: 'Common/band.png', x: 80, y: FOOT - 44, width: 300, height: 38 }),
    label({ name: 'lb_name', ...text.heading, x: 80, y: FOOT - 37, width: 300, align: 'center' }),
    box({ name: 'unJieSuanSp', centerX: 0, y: 12, width: 280, height: gap.line }, [
      countDown({
        name: 'lb_counttime',
        ...text.overlay,
        width: 280,
        align: 'center',
        pattern: '赛季剩余：{time}',
        // Spells out days, hours and minutes; `lb_time` below keeps the countdown's own format.
        format: (seconds) => DateUtils.secondsFormat('d天h时m分', seconds),
      }),
    ]),
    label({ name: 'jieSuanTxt', ...text.overlay, centerX: 0, y: 12, visible: false }),
    tierBadge({ name: 'badge', centerX: 0, y: 48 }),
    starRow({ name: 'box_star', stars: 3, centerX: 0, y: 208 }),
    image({ name: 'img_vs', skin: 'Arena/vs.png', centerX: 0, y: 276, width: 170, height: 130 }),

    image({ skin: 'Common/panel.png', y: FOOT, width: pageSize.width, height: pageSize.height - FOOT }),
    box(line(0), [
      label({ ...text.caption, text: '赛季场次：' }),
      label({ name: 'lb_count', ...text.value, x: VALUE_X }),
      label({ name: 'lb_winCount', ...text.body }),
    ]),
    box({ name: 'box_num', ...line(1) }, [
      label({ ...text.caption, text: '剩余次数：' }),
      label({ name: 'lb_num', ...text.value, x: VALUE_X }),
      button({ name: 'btn_add', skin: 'Common/btn_add.png', x: 160, y: -6, width: 32, height: 32 }),
    ]),
    box({ name: 'box_time', ...line(2), visible: false }, [
      label({ ...text.caption, text: '恢复倒计时：' }),
      countDown({ name: 'lb_time', x: VALUE_X - 8, pattern: '（{time}）' }),
    ]),
    mainButton({ name: 'btn_match', label: '开始匹配', centerX: 0, y: FOOT + 27, width: 200, height: 62 }),
    goldButton({ name: 'quickBtn', label: '快速挑战', ...small, width: 136, right: 256 }),
    sideButton({ name: 'btn_reward', label: '奖励', ...small, width: 110, right: 138 }),
    sideButton({ name: 'btn_rank', label: '排行', ...small, width: 110, right: 20 }),
  ]),
);
