/*
 * Lays out a result window: the shared frame, a line of rich text, and below it one box that holds
 * both a row of rewards and a sideways list of links. The two share the same place, so only one is
 * to be seen at a time.
 */
import { box, dialog, list, richText } from '../../kit/display/layout';
import { fontSize, gap, text } from '../theme';
import { mainButton, sideButton } from '../widgets/controls';
import { rewardRow } from '../widgets/RewardRow';
import { FAIL_LINK_SIZE, FailLinkCell } from './FailLinkCell';
import { resultFrame, resultInset, resultSize } from './resultFrame';

const { top, side, buttons: bottom } = resultInset;
/**
 * The content is 720 - 2 * 48 = 624 wide. Inside `box_award` the rewards take only this width,
 * since the box already stands at `x`.
 */
const inner = { x: side, width: resultSize.width - 2 * side } as const;

/** A result with a line of words, and below it rewards or ways to grow stronger. */
export const VipCopyResultUI = dialog(
  'ui.modules.Copy.VipCopyResultUI',
  box(resultSize, [
    resultFrame('won'),
    richText({
      name: 'lb_name',
      ...text.body,
      fontSize: fontSize.heading,
      ...inner,
      y: top + 12,
      align: 'center',
    }),
    box({ name: 'box_award', ...inner, y: top + 72, height: FAIL_LINK_SIZE }, [
      rewardRow({ name: 'list_award', width: inner.width, names: true }),
      list({
        name: 'list_link',
        cell: FailLinkCell,
        centerX: 0,
        height: FAIL_LINK_SIZE,
        repeatY: 1,
        sideways: true,
        spaceX: gap.wide,
      }),
    ]),
    sideButton({ name: 'btn_close', label: '退出', centerX: -100, bottom }),
    mainButton({ name: 'btn_next', label: '下一关', centerX: 100, bottom }),
  ]),
);
