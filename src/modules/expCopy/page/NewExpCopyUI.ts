/*
 * Lays out the hall's page of the experience dungeon: the tier list at the left, a banner at the
 * right and below it the text, the entries and the buttons. The names given here are the fields
 * that NewExpCopyMediator fills and listens to, so both change together.
 */
import { box, button, image, label, list, view } from '../../../kit/display/layout';
import { entriesLeft } from '../../../ui/copy/EntriesLeft';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { color, gap, text } from '../../../ui/theme';
import { mainButton, sideButton } from '../../../ui/widgets/controls';
import { ExpTierCell } from '../../expCopy/page/ExpTierCell';
import { EXP_BONUS } from '../terms';

/**
 * What a player with every bonus would get, whatever this one has: 15 + 30 + 50 = 95, printed as
 * 95%.
 */
const ALL_BONUSES = Object.values(EXP_BONUS).reduce((sum, percent) => sum + percent, 0);
/**
 * Starts 8 after the left panel of 286, the same gap as between the banner, which ends at 380, and
 * the box at 388.
 */
const main = { x: 294, width: 757 } as const;

/**
 * The list's 506 hold eight whole rows: 8 × 58 and 7 gaps of 6. lb_max may share its line with
 * lb_tip and lb_lv because the mediator shows either the pair or the single label.
 */
export const NewExpCopyUI = view(
  'ui.modules.CopyHall.NewExpCopyUI',
  box(pageSize, [
    image({ skin: 'Common/panel.png', width: 286, height: pageSize.height }),
    list({
      name: 'list_level',
      cell: ExpTierCell,
      x: 12,
      y: 12,
      width: 262,
      height: 506,
      repeatX: 1,
      spaceY: 6,
      selectEnable: false,
    }),
    label({ name: 'lb_tip', ...text.caption, text: '下一层开启：', x: gap.wide, y: 538 }),
    label({ name: 'lb_lv', ...text.value, color: color.enough, x: 144, y: 538 }),
    label({ name: 'lb_max', ...text.value, text: '已开启全部层数', y: 538, width: 286, align: 'center' }),

    image({ skin: 'CopyHall/expBanner.png', ...main, height: 380 }),
    button({ name: 'btn_help', skin: 'Common/btn_help.png', right: gap.edge, y: gap.edge }),
    box({ ...main, y: 388, height: 192 }, [
      image({ skin: 'Common/panel.png', width: main.width, height: 192 }),
      label({ ...text.body, text: '妖物成群来袭，每斩一只都可获得大量经验。', x: gap.wide, y: 26 }),
      label({
        ...text.caption,
        text: `首充、王者特权与每周礼包，合计可再提高${ALL_BONUSES}%。`,
        x: gap.wide,
        y: 58,
      }),
      image({ skin: 'Common/line.png', left: gap.edge, right: gap.edge, y: 94 }),
      sideButton({ name: 'btn_trail', label: '经验试炼', x: gap.wide, bottom: 20 }),
      entriesLeft({ name: 'entries', x: 190, width: 376, bottom: 24, align: 'right' }),
      mainButton({ name: 'btn_go', label: '进入副本', right: gap.wide, bottom: 20 }),
    ]),
  ]),
);
