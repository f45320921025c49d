/*
 * Lays out the display page as a single section with a grid of switches, a line and a hint on
 * crowded places below it. DisplaySetMediator fills the list by its name.
 */
import { box, image, label, list, view } from '../../../kit/display/layout';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { gap, text } from '../../../ui/theme';
import { CommonSetItem } from '../cells/CommonSetItem';
import { foot, section, switchGrid, within } from './pageParts';

/**
 * The section is 516 high, which is where the sections of the other two pages end.
 */
export const DisplaySetUI = view(
  'ui.modules.Set.DisplaySetUI',
  box(pageSize, [
    image({ skin: 'Set/bannerDisplay.png' }),
    section('Set/title3.png', '只改变自己看到的画面，不影响战斗', 0, 516),
    list({
      name: 'list_set',
      cell: CommonSetItem,
      ...switchGrid,
      ...within(gap.wide),
      height: 330,
      spaceY: gap.wide,
    }),
    image({ skin: 'Common/line.png', ...within(376) }),
    label({
      ...text.caption,
      text: '人多之处若觉得卡顿，可先隐藏其他玩家与技能特效',
      ...within(410),
      align: 'center',
    }),
    foot,
  ]),
);
