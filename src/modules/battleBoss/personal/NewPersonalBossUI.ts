/*
 * Lays out the window page for personal bosses: their names at the left, the chosen boss in his
 * lair in the middle, his drops, terms and the challenge button at the right. Like the page for
 * field bosses it takes its columns and shared parts from `pageParts`, which keeps both aligned.
 * It is layout only, and the page's code reaches the parts by `name`. Some parts share a place and
 * stand for different states, so that code must switch them.
 */
import { box, image, label, list, view } from '../../../kit/display/layout';
import { PropRender } from '../../../ui/cells/PropRender';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { fontSize, gap, text } from '../../../ui/theme';
import { mainButton, sideButton } from '../../../ui/widgets/controls';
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
  lair,
  names,
  namesGround,
  rewards,
  side,
} from '../pageParts';
import { PersonalBossItemRender } from './PersonalBossItemRender';

/**
 * The drops end at 118 + 202 = 320, and `box_first` and `conditionsSp` both start at 330; the
 * first begins hidden, and showing both would print one over the other. The same holds at the
 * bottom, where the button at 508, the countdown at 522 and `img_not` at 514 overlap. A change to
 * `challenge` in `pageParts` moves all three together.
 */
export const NewPersonalBossUI = view(
  'ui.modules.BattleBoss.NewPersonalBossUI',
  box(pageSize, [
    namesGround(),
    list({ name: 'boss_list', cell: PersonalBossItemRender, ...names }),
    box(lair, [
      image({ name: 'img_lair', skin: 'bigImage/BattleBoss/personal.png' }),
      figureBox({ name: 'box_boss', ...figure, turn: -25 }),
      image({ name: 'Sprite_name', centerX: 0, y: gap.item, width: 320, height: 76 }),
      firstMark(),
      adviceLine(),
      followBox(),
      sideButton({
        name: 'btn_recovery',
        label: '战利品兑换',
        labelSize: fontSize.body,
        width: 148,
        height: gap.thumb,
        right: gap.edge,
        bottom: gap.edge,
      }),
    ]),
    box(side, [
      image({ skin: 'Common/panel.png', width: side.width, height: side.height }),
      label({ name: 'lb_name', ...text.title, ...centred, y: 22 }),
      heading('首领掉落', 74),
      list({ name: 'reward_list', cell: PropRender, ...rewards, y: 118, height: 202 }),
      box({ name: 'box_first', y: 330, visible: false }, [
        heading('首次挑战', 0),
        label({ ...text.body, ...centred, text: '尚未战胜过这位首领', y: 46 }),
      ]),
      box({ name: 'conditionsSp', y: 330 }, [
        heading('挑战条件', 0),
        label({ name: 'lb_condition', ...text.body, ...centred, y: 46 }),
        label({ name: 'lb_condition1', ...text.body, ...centred, y: 46 + gap.line }),
      ]),
      label({ ...text.caption, ...countLine, text: '今日剩余次数：', x: 76 }),
      label({ name: 'lb_leftTime', ...text.body, ...countLine, x: 217 }),
      mainButton({ name: 'challenge_btn', label: '挑 战', ...challenge }),
      countDown({ name: 'lb_time', fontSize: fontSize.heading, ...centred, y: challenge.y + 14 }),
      image({
        name: 'img_not',
        skin: 'BattleBoss/noneLeft.png',
        centerX: 0,
        y: challenge.y + 6,
        visible: false,
      }),
    ]),
  ]),
);
