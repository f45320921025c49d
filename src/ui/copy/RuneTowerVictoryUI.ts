/*
 * Lays out the window of a won fight: the shared result frame, a centred heading, a row of rewards
 * and two buttons at equal distances from the middle. `VictoryWindow` hides the right one and
 * centres the other.
 */
import { box, dialog, label } from '../../kit/display/layout';
import { text } from '../theme';
import { mainButton, sideButton } from '../widgets/controls';
import { rewardRow } from '../widgets/RewardRow';
import { resultFrame, resultInset, resultSize } from './resultFrame';

const { top, side, buttons: bottom } = resultInset;
/**
 * Gives the heading and the rewards the same margins: 720 - 2 * 48 = 624 wide.
 */
const inner = { x: side, width: resultSize.width - 2 * side } as const;

/** A victory with up to two lines of rewards, and perhaps a next fight. */
export const RuneTowerVictoryUI = dialog(
  'ui.modules.CopyHall.RuneTowerVictoryUI',
  box(resultSize, [
    resultFrame('won'),
    label({ name: 'lb_text', ...text.heading, ...inner, y: top + 8, align: 'center' }),
    rewardRow({ name: 'list_award', ...inner, y: top + 56, height: 132, columns: 8 }),
    sideButton({ name: 'btn_sure', label: '退出', centerX: -100, bottom }),
    mainButton({ name: 'btn_combat', label: '继续挑战', centerX: 100, bottom }),
  ]),
);
