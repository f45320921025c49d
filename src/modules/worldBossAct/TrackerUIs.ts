/*
 * Builds the layouts of the activity trackers, all as wide as the tracker's place on the main
 * screen. The trackers share `frame`, which brings the `lb_time` and `btn_exit` that
 * `ActivityTracker` requires; their mediators reach the other parts by name. `DamageLineUI` is a
 * single row, and the ranking's mediator fills the empty `box_lines` with several of them.
 */
import { box, button, image, label, view } from '../../kit/display/layout';
import { mainPlaces } from '../../ui/main/mainPlaces';
import { color, fontSize, gap, text } from '../../ui/theme';
import { mainButton, sideButton } from '../../ui/widgets/controls';
import { countDown } from '../../ui/widgets/CountDown';
import { priced } from '../../ui/widgets/Price';

const { width } = mainPlaces.tracker;
const HEIGHT = 280;
const small = { height: gap.thumb, labelSize: fontSize.body } as const;
const centred = { width, align: 'center' } as const;

/** Ground, title, the time left, and the way out. */
const frame = (title: string, height: number) =>
  box({ width, height }, [
    image({ skin: 'Common/panel.png', width, height, alpha: 0.92 }),
    label({ ...text.heading, ...centred, text: title, y: 12 }),
    image({ skin: 'Common/line.png', x: gap.edge, y: 38, width: width - 2 * gap.edge }),
    countDown({
      name: 'lb_time',
      format: 'minutes',
      pattern: '剩余 {time}',
      endText: '活动已结束',
      x: gap.edge,
      y: height - 42,
    }),
    sideButton({
      name: 'btn_exit',
      label: '退出',
      ...small,
      width: 104,
      right: gap.item,
      bottom: gap.item + 2,
    }),
  ]);

/**
 * Half the width, so two columns at x 0 and x `column.width` fill the tracker side by side.
 */
const column = { y: 98, width: width / 2 } as const;

/**
 * `const N` keeps the name as a literal type: 'coins' yields `lb_coins`, `price_coins` and
 * `btn_coins`, which the mediator can then use with their types. Widened to a plain string, these
 * names would be lost.
 */
const inspiration = <const N extends string>(name: N, title: string, x: number) =>
  box({ ...column, x }, [
    label({
      name: `lb_${name}` as const,
      ...text.hint,
      color: color.caption,
      width: column.width,
      align: 'center',
    }),
    priced(
      { centerX: 0, y: 24 },
      { name: `price_${name}` as const },
      mainButton({ name: `btn_${name}` as const, singleClick: true, label: title, ...small, width: 118 }),
    ),
  ]);

export const WorldBossOptUI = view(
  'ui.modules.ActivityTrack.WorldBossOptUI',
  box({ width, height: HEIGHT }, [
    frame('全民屠魔', HEIGHT),
    button({ name: 'btn_help', skin: 'Common/btn_help.png', right: gap.item, y: 4 }),
    label({ name: 'lb_effect', ...text.body, ...centred, color: color.enough, y: 60 }),
    inspiration('coins', '铜钱鼓舞', 0),
    inspiration('gold', '元宝鼓舞', column.width),
  ]),
);

/**
 * Five lines of 27 from 56 downwards end at 191, just above `lb_own` at 198. A sixth line would
 * run into it.
 */
export const DAMAGE_LINE = { top: 56, height: 27 } as const;

export const DamageLineUI = view(
  'ui.modules.ActivityTrack.DamageLineUI',
  box({ width, height: DAMAGE_LINE.height }, [
    label({ name: 'lb_rank', ...text.body, x: 10, width: 34, align: 'center' }),
    label({ name: 'lb_name', ...text.body, x: 50 }),
    label({ name: 'lb_damage', ...text.body, right: gap.edge, width: 90, align: 'right' }),
  ]),
);

export const WorldBossTrackUI = view(
  'ui.modules.ActivityTrack.WorldBossTrackUI',
  box({ width, height: HEIGHT }, [
    frame('伤害排行', HEIGHT),
    box({ name: 'box_lines', y: DAMAGE_LINE.top }),
    label({ name: 'lb_own', ...text.value, ...centred, color: color.enough, y: 198 }),
  ]),
);

export const WorldFirstTrackUI = view(
  'ui.modules.ActivityTrack.WorldFirstTrackUI',
  box({ width, height: 160 }, [
    frame('天下第一', 160),
    label({ ...text.body, ...centred, text: '坚持到最后，便是天下第一', y: 64 }),
  ]),
);
