/*
 * Lays out the battle page: switches for picking up kinds of items with the button to the finer
 * filter, the switch for a skill, and the sliders with the switch for buying below them. The names
 * given here are what BattleSetMediator fills and listens to.
 */
import { box, embed, image, list, view } from '../../../kit/display/layout';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { fontSize, gap } from '../../../ui/theme';
import { sideButton } from '../../../ui/widgets/controls';
import { BattleSetItem } from '../cells/BattleSetItem';
import { BattleTyeItem } from '../cells/BattleTyeItem';
import { CommonSetItem } from '../cells/CommonSetItem';
import { foot, section, switchGrid, within } from './pageParts';

/**
 * Tops of the sections, 6 pixels apart: 0 + 110 + 6 = 116, and 116 + 110 + 6 = 232.
 */
const [PICK, SKILL, PROTECT] = [0, 116, 232];
/**
 * The left edge is the same at any height, so 0 serves; the embedded switches take no width from
 * within.
 */
const { x } = within(0);

export const BattleSetUI = view(
  'ui.modules.Set.BattleSetUI',
  box(pageSize, [
    image({ skin: 'Set/bannerBattle.png' }),
    section('Set/title6.png', '按类别选择自动拾取的物品', PICK, 110),
    list({ name: 'list_pick', cell: BattleTyeItem, ...switchGrid, ...within(PICK + 2) }),
    sideButton({
      name: 'box_pick',
      label: '拾取过滤',
      labelSize: fontSize.body,
      right: gap.edge,
      y: PICK + 3,
      width: 136,
      height: 42,
    }),
    section('Set/title8.png', '关闭后，自动战斗时不再施放该技能', SKILL, 110),
    embed(CommonSetItem, { name: 'box_auto_skill', x, y: within(SKILL + 2).y }),
    section('Set/title4.png', '拖动滑块，设定自动使用的时机', PROTECT, 284),
    list({
      name: 'list_battle_set',
      cell: BattleSetItem,
      ...within(PROTECT + 2),
      height: 164,
      spaceY: gap.tight,
      selectEnable: false,
    }),
    image({ skin: 'Common/line.png', ...within(PROTECT + 166) }),
    embed(CommonSetItem, { name: 'box_auto_buy', x, y: within(PROTECT + 177).y }),
    foot,
  ]),
);
