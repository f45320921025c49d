/*
 * Builds the views of two entry windows around one shared sheet, which holds a description above a
 * row of rewards. The first adds a sign picture, a line for a count and a grid of buttons; the
 * second has a title picture and one button. Nothing here decides or fetches: entryDialogs.ts
 * creates the views and fills their parts through the names given here, so a renamed part must be
 * renamed there as well.
 */
import { box, dialog, image, label, list, richText } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { color, fontSize, gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { rewardRow } from '../../ui/widgets/RewardRow';

const { top, side, bottom } = dialogInset;
/**
 * Width left for content; the dialog's inset is added once on either side.
 */
const INNER = 600;
const WIDTH = INNER + 2 * side;

/**
 * Shared with NpcEnterMediator, which works out the size of the list and of the window from these
 * numbers at each opening.
 */
export const actions = { y: 410, width: 140, height: 48, columns: 4, rows: 3, space: gap.item } as const;

/**
 * Used for the sheet's panel and for the sign beside it, so that both end level.
 */
const SHEET_HEIGHT = 310;
const SIGN_WIDTH = 170;

/** A description and a row of items, on one panel. */
function sheet(place: { x: number; y: number; width: number }, about: string, loot: string) {
  const { width } = place;
  const heading = (words: string, y: number) =>
    box({ y, width, height: 32 }, [
      image({ skin: 'Common/band.png', centerX: 0, width: 400, height: 32 }),
      label({ ...text.heading, text: words, centerX: 0, centerY: 0 }),
    ]);
  return box(place, [
    image({ skin: 'Common/panel.png', width, height: SHEET_HEIGHT }),
    heading(about, 12),
    richText({
      name: 'html_desc',
      ...text.body,
      x: gap.wide,
      y: 54,
      width: width - 2 * gap.wide,
      leading: gap.item,
      wordWrap: true,
    }),
    heading(loot, 180),
    rewardRow({ name: 'list_item', y: 226, width }),
  ]);
}

/**
 * The height set here has room for one row of buttons; NpcEnterMediator replaces it once it knows
 * the number of rows.
 */
export const NpcEnterModuleUI = dialog(
  'ui.modules.NpcEnter.NpcEnterModuleUI',
  box({ width: WIDTH, height: actions.y + actions.height + bottom }, [
    dialogFrame('NpcEnter/talk.png'),
    image({ name: 'img_sign', x: side, y: top, width: SIGN_WIDTH, height: SHEET_HEIGHT }),
    sheet(
      { x: side + SIGN_WIDTH + gap.item, y: top, width: INNER - SIGN_WIDTH - gap.item },
      '对话描述',
      '掉落预览',
    ),
    label({ name: 'lb_left', ...text.value, color: color.enough, y: 377, width: WIDTH, align: 'center' }),
    list({
      name: 'list_mapBtn',
      cell: box({ width: actions.width, height: actions.height }, [
        mainButton({
          name: 'btn_1',
          singleClick: true,
          label: '进入活动',
          width: actions.width,
          height: actions.height,
          labelSize: fontSize.body,
        }),
      ]),
      centerX: 0,
      y: actions.y,
      spaceX: actions.space,
      spaceY: actions.space,
      selectEnable: true,
    }),
  ]),
);

/**
 * The height is fixed, as there is one button at most. The sheet starts at top + 148, which leaves
 * 8 below the picture of 140.
 */
export const LimitActivityEnterUI = dialog(
  'ui.modules.NpcEnter.LimitActivityEnterUI',
  box({ width: WIDTH, height: 610 }, [
    dialogFrame('NpcEnter/activity.png'),
    image({ name: 'lb_title', skin: 'NpcEnter/name7.png', x: side, y: top, width: INNER, height: 140 }),
    sheet({ x: side, y: top + 148, width: INNER }, '活动介绍', '活动奖励'),
    mainButton({ name: 'btn_go', label: '进 入', centerX: 0, bottom }),
  ]),
);
