/*
 * Lays out the window of a lost dungeon, without any behaviour. `BossFailBaseMediator` finds the
 * parts by the names given here, connects the buttons and fills the advice and the row of links.
 */
import { box, dialog, label, list } from '../../kit/display/layout';
import { color, gap, text } from '../theme';
import { mainButton, sideButton } from '../widgets/controls';
import { FAIL_LINK_SIZE, FailLinkCell } from './FailLinkCell';
import { resultFrame, resultHeading, resultInset, resultSize } from './resultFrame';

const bottom = resultInset.buttons;

/**
 * The list has no width of its own: `showFailLinks` sets it to fit the links, and `centerX` then
 * centres them. `btn_drop` begins in the middle, for when it is alone; beside `btn_seek` at 100 it
 * is moved to -100.
 */
export const FamilyMysteryFailUI = dialog(
  'ui.modules.Family.FamilyMysteryFailUI',
  box({ ...resultSize }, [
    resultFrame('lost'),
    resultHeading('提升战力，再来挑战'),
    label({
      name: 'lb_advice',
      ...text.caption,
      color: color.gold,
      y: resultInset.top + 38,
      width: resultSize.width,
      align: 'center',
    }),
    list({
      name: 'list_method',
      cell: FailLinkCell,
      centerX: 0,
      y: 246,
      height: FAIL_LINK_SIZE,
      repeatY: 1,
      spaceX: gap.wide,
      selectEnable: true,
    }),
    sideButton({ name: 'btn_drop', label: '退 出', centerX: 0, bottom }),
    mainButton({ name: 'btn_seek', label: '请求协助', centerX: 100, bottom }),
  ]),
);
