/*
 * Lays out two boards over the running fight, the ranking on the left and the guild's helpers on
 * the right. The outer box and `box_right` let the mouse through, so that clicks beside the
 * boards, or where the hidden helpers' board would be, still reach what lies beneath.
 * `FieldBossTrackModule` fills the lists and shows or hides `box_xiezhu` by name.
 */
import { box, image, label, list, view } from '../../kit/display/layout';
import { mainPlaces } from '../../ui/main/mainPlaces';
import { color, gap, text } from '../../ui/theme';
import { goldButton, sideButton } from '../../ui/widgets/controls';
import { damageRow, FieldBossTrackCompetitorsRender, FieldBossTrackRightItemRender } from './damageCells';

/**
 * Also shown in the award window. It agrees with `FieldBossProxy`, which takes the first row of
 * the ranking as the owner.
 */
export const OWNER_RULE = '伤害排名第一获得归属奖励';

const { width, top } = mainPlaces.tracker;
const HEIGHT = 312;
const HELPERS_HEIGHT = 190;
const centred = { width, align: 'center' } as const;
/**
 * Shared by both lists, so that their rows line up. Three rows are in view, and they start at 46
 * to clear the head strip, which ends at 6 + 36 = 42.
 */
const rows = {
  x: 6,
  y: 46,
  width: damageRow.width,
  height: 3 * damageRow.height,
  selectEnable: false,
} as const;
/**
 * Both buttons take this size and height; each adds its own side.
 */
const action = { bottom: 10, width: 122, height: gap.thumb } as const;

/**
 * Builds a fresh background for each board: same width and head strip, only the height differs.
 */
const ground = (height: number) =>
  box({ width, height }, [
    image({ skin: 'ActivityTrack/bg.png', width, height }),
    image({ skin: 'ActivityTrack/head.png', left: 4, right: 4, y: 6, height: 36 }),
  ]);

export const FieldBossTrackUI = view(
  'ui.modules.FieldBoss.FieldBossTrackUI',
  box({ left: 0, right: 0, top, height: HEIGHT, mouseThrough: true }, [
    box({ width, height: HEIGHT, mouseEnabled: true }, [
      ground(HEIGHT),
      label({ name: 'lb_boss', ...text.heading, ...centred, text: '伤害排行', y: 12 }),
      list({ name: 'list_competion', cell: FieldBossTrackCompetitorsRender, rowKey: 'id', ...rows }),
      image({ skin: 'Common/line.png', left: gap.item, right: gap.item, y: 180 }),
      label({ ...text.caption, text: '我的伤害', x: gap.edge, y: 198 }),
      label({
        name: 'lb_mydamage',
        ...text.body,
        color: color.enough,
        right: gap.edge,
        y: 198,
        width: 150,
        align: 'right',
      }),
      label({ ...text.hint, color: color.gold, ...centred, text: OWNER_RULE, y: 228 }),
      sideButton({ name: 'btn_qqxz', left: 10, ...action }),
      goldButton({ name: 'btn_guishujiangli', label: '奖励信息', right: 10, ...action }),
    ]),
    box({ name: 'box_right', right: 0, width, height: HELPERS_HEIGHT, mouseThrough: true }, [
      box({ name: 'box_xiezhu', width, height: HELPERS_HEIGHT }, [
        ground(HELPERS_HEIGHT),
        label({ ...text.heading, ...centred, text: '协助伤害', y: 12 }),
        list({ name: 'list_xiezhu', cell: FieldBossTrackRightItemRender, ...rows }),
      ]),
    ]),
  ]),
);
