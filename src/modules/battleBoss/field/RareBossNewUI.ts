/*
 * Lays out a window page for bosses of the field in three columns: names at the left, the lair
 * with its boss in the middle, rewards, terms and the challenge button at the right. It holds no
 * behaviour; a page finds the parts by their `name`, so renaming one here breaks the code that
 * fills it. Columns and recurring parts come from `pageParts`, and the positions inside a box
 * count from that box. Several parts lie on the same spot for different states, and the page has
 * to choose which of them is visible.
 */
import { box, button, image, label, list, view } from '../../../kit/display/layout';
import { PropsViewWithAffiliation } from '../../../ui/cells/PropsViewWithAffiliation';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';
import { countDown } from '../../../ui/widgets/CountDown';
import { figureBox } from '../../../ui/widgets/FigureBox';
import {
  adviceLine,
  centred,
  challenge,
  countLine,
  figure,
  firstMark,
  followBox,
  heading,
  headingBand,
  lair,
  names,
  namesGround,
  rewards,
  side,
} from '../pageParts';
import { FieldBossItem } from './FieldBossItem';
import { kindStrip, RareBossItemRender } from './RareBossItemRender';

/**
 * What the heading strip and the gap under it take from the names column. The boss list starts
 * lower by this much and is shorter by the same, so its bottom edge stays where `names` ends.
 */
const BELOW_STRIP = kindStrip.height + gap.item;
/**
 * Only the size of `challenge`, without its place: the parts inside `box_challenge` count from
 * that box, and spreading `challenge` again would move them a second time by 74 and 508.
 */
const inButton = { width: challenge.width, height: challenge.height } as const;

/** Of the owner's rewards, with the others below them and without. */
export const ownerListHeight = { shared: 136, alone: 270 } as const;

/**
 * The right column is tightly stacked: the shared owner's list ends at 54 + 136 = 190, the others'
 * box begins at 198 and its list ends at 198 + 42 + 66 = 306, before the terms at 320. `lb_free`
 * and `box_countdown` share y 476. `box_revive` lies over the challenge button's place and starts
 * hidden. `lb_changeCd` covers the button, so it takes no mouse input and leaves presses to the
 * button.
 */
export const RareBossNewUI = view(
  'ui.modules.BattleBoss.RareBossNewUI',
  box(pageSize, [
    namesGround(),
    list({
      name: 'list_bossitem',
      cell: RareBossItemRender,
      ...names,
      height: kindStrip.height,
      selectEnable: false,
    }),
    list({
      name: 'boss_list',
      cell: FieldBossItem,
      ...names,
      y: names.y + BELOW_STRIP,
      height: names.height - BELOW_STRIP,
    }),
    box(lair, [
      image({ name: 'img_lair', skin: 'bigImage/BattleBoss/rare.png' }),
      figureBox({ name: 'img_head', ...figure, turn: -25 }),
      image({ name: 'lb_name', centerX: 0, y: gap.item, width: 320, height: 76 }),
      image({ name: 'img_lvbg', skin: 'BattleBoss/levelBg.png', x: gap.edge, y: gap.edge }),
      label({
        name: 'lb_level',
        ...text.overlay,
        color: color.bright,
        x: gap.edge,
        y: gap.edge,
        width: 80,
        height: 80,
        align: 'center',
        valign: 'middle',
      }),
      image({ name: 'img_category', x: 24, y: 98 }),
      firstMark(),
      adviceLine(),
      followBox(),
      label({
        name: 'lb_people_num',
        ...text.body,
        right: gap.wide,
        y: lair.height - 43,
        width: 200,
        align: 'right',
      }),
    ]),
    box(side, [
      image({ skin: 'Common/panel.png', width: side.width, height: side.height }),
      heading('归属奖励', 12),
      list({
        name: 'list_0',
        cell: PropsViewWithAffiliation,
        ...rewards,
        y: 54,
        height: ownerListHeight.shared,
      }),
      box({ name: 'box_others', y: 198 }, [
        headingBand(0),
        label({ name: 'img_title_name', ...text.value, ...centred, text: '其余参战者奖励', y: 7 }),
        list({ name: 'list_1', cell: PropsViewWithAffiliation, ...rewards, y: 42, height: 66 }),
      ]),
      box({ name: 'box_condition', y: 320 }, [
        heading('挑战条件', 0),
        label({ name: 'lb_condition1', ...text.body, ...centred, y: 42 }),
        label({ name: 'lb_condition2', ...text.body, ...centred, y: 68 }),
      ]),
      box({ y: -24 }, [
        label({ ...text.caption, ...countLine, text: '剩余次数：', x: 76 }),
        label({ name: 'lb_leftTime', ...text.body, ...countLine, x: 175 }),
        button({
          name: 'btn_add',
          skin: 'Common/btn_more.png',
          x: 218,
          y: countLine.y,
          width: gap.thumb,
          height: gap.thumb,
        }),
      ]),
      label({ name: 'lb_free', ...text.hint, color: color.enough, ...centred, y: 476 }),
      box({ name: 'box_countdown', y: 476 }, [
        countDown({
          name: 'lb_countdown',
          pattern: '{time} 后恢复一次',
          ...text.hint,
          color: color.caption,
          ...centred,
        }),
      ]),
      box({ name: 'box_challenge', ...challenge }, [
        mainButton({ name: 'btn_challenge', ...inButton }),
        countDown({
          name: 'lb_changeCd',
          ...text.overlay,
          fontSize: fontSize.body,
          ...inButton,
          align: 'center',
          valign: 'middle',
          mouseEnabled: false,
        }),
      ]),
      box({ name: 'box_revive', y: challenge.y + 14, visible: false }, [
        countDown({ name: 'lb_time', pattern: '{time} 后复活', fontSize: fontSize.heading, ...centred }),
      ]),
    ]),
  ]),
);
