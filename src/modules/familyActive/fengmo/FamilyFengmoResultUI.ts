/*
 * Lays out the result of a layer on the measures shared by the result windows: ground and title, a
 * band with the layer's name, one box for rewards or failure links, a line for an obstacle, and
 * two buttons. The pictures start as those of a win; `FamilyFengmoResultMediator` exchanges them,
 * fills the lists, and hides or moves the buttons.
 */
import { box, dialog, image, label, list } from '../../../kit/display/layout';
import { FAIL_LINK_SIZE, FailLinkCell } from '../../../ui/copy/FailLinkCell';
import { resultInset, resultLooks, resultSize } from '../../../ui/copy/resultFrame';
import { color, gap, text } from '../../../ui/theme';
import { mainButton, sideButton } from '../../../ui/widgets/controls';
import { rewardRow } from '../../../ui/widgets/RewardRow';

const { top, side, buttons: bottom } = resultInset;
/**
 * The margin is taken off on both sides: a side of 40 in a width of 600 would leave 520. Spread
 * into each full-width part, so that they line up.
 */
const inner = { x: side, width: resultSize.width - 2 * side } as const;
/** From the middle, when both buttons show. */
export const BESIDE = 110;

/** Its seconds stand on a button, so it does without the frame's line for them. */
export const FamilyFengmoResultUI = dialog(
  'ui.modules.Family.FamilyFengmoResultUI',
  box(resultSize, [
    image({ name: 'img_bg', skin: resultLooks.won.ground, ...resultSize }),
    image({ name: 'img_result', skin: resultLooks.won.title, centerX: 0, width: 520, height: 180 }),
    image({ skin: 'Common/band.png', centerX: 0, y: top, width: 420, height: 32 }),
    label({ name: 'lb_text', ...text.heading, ...inner, y: top + 5, align: 'center' }),
    box({ name: 'box_reward', ...inner, y: top + 54, height: FAIL_LINK_SIZE }, [
      rewardRow({ name: 'list_award', width: inner.width, names: true }),
      list({
        name: 'list_method',
        cell: FailLinkCell,
        centerX: 0,
        height: FAIL_LINK_SIZE,
        repeatY: 1,
        spaceX: gap.wide,
      }),
    ]),
    label({ name: 'lb_next', ...text.body, color: color.urgent, ...inner, y: top + 156, align: 'center' }),
    sideButton({ name: 'btn_exit', label: '退出', centerX: -BESIDE, bottom }),
    mainButton({ name: 'btn_next', label: '挑战下一层', width: 196, centerX: BESIDE, bottom }),
  ]),
);
