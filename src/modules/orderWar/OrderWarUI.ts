/*
 * Lays out the reward page as a grid. The heads of the normal and the high track stand on the
 * left, a sideways list of level columns in the middle, and a fixed column with a showcase level
 * on the right. All three take their heights from `column` in `look`, which keeps the tracks in
 * line across them. Nothing is filled in here: the parts with a name are there for the code that
 * uses the view.
 */
import { box, image, label, list, view } from '../../kit/display/layout';
import { fontSize, gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { column, columnHead, passPage, trackRewards, trackStamp } from './look';
import { OrderWarRender } from './OrderWarRender';

export const VISIBLE_LEVELS = 4;

/**
 * The list starts 4 after the heads, at 94. Four columns of 136 with gaps of 2 make it 550 wide,
 * so it ends at 644, 10 before the right column, which begins at 790 - 136 = 654.
 */
const HEAD = 90;
const trackHead = { width: HEAD, height: column.track } as const;
const trackName = { ...text.heading, width: HEAD, align: 'center' } as const;

/**
 * Later children lie over earlier ones: `hightMark` has to follow the head of the high track to
 * cover it, and the stamps have to follow the rewards.
 */
export const OrderWarUI = view(
  'ui.modules.OrderWar.OrderWarUI',
  box(passPage, [
    image({ skin: 'Common/row.png', ...trackHead, y: column.normal }),
    label({ ...trackName, text: '普通', y: column.normal + 64 }),
    image({ skin: 'Common/rowLight.png', ...trackHead, y: column.high }),
    label({ ...trackName, text: '高级', y: column.high + 64 }),
    box({ name: 'hightMark', ...trackHead, y: column.high }, [
      image({ skin: 'GameMain/img_lock.png', centerX: 0, y: 16 }),
      mainButton({
        name: 'lockBtn',
        label: '解锁',
        labelSize: fontSize.body,
        centerX: 0,
        y: 98,
        width: 84,
        height: gap.thumb,
      }),
    ]),
    list({
      name: 'lvList',
      cell: OrderWarRender,
      x: HEAD + 4,
      // With a gap behind the last one the season's last level could not be scrolled to.
      width: VISIBLE_LEVELS * (column.width + 2) - 2,
      height: column.height,
      sideways: true,
      repeatY: 1,
      spaceX: 2,
      selectEnable: false,
    }),
    box({ right: 0, width: column.width, height: column.height }, [
      image({ skin: 'Common/rowLight.png', width: column.width, height: column.height }),
      columnHead('showLv'),
      trackRewards('itemList', column.normal),
      image({ skin: 'Common/line.png', y: column.high - 10, width: column.width }),
      trackRewards('itemHighList', column.high),
      trackStamp('isHas', column.normal),
      trackStamp('isHighHas', column.high),
      label({ ...text.value, text: '阶段大奖', y: 382, width: column.width, align: 'center' }),
    ]),
    label({ name: 'seasonTxt', ...text.heading, x: 8, y: 454 }),
    label({ name: 'seasonTimeTxt', ...text.caption, x: 130, y: 457 }),
    mainButton({ name: 'allGetBtn', singleClick: true, label: '一键领取', right: 0, bottom: 2 }),
  ]),
);
