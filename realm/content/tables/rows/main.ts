/*
 * Registers the button that folds the menu, without a popup, and holds a few general messages:
 * refusals, two questions about a boss's shield and the pet that breaks it, and the text for
 * having no status effect.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { ShowType } from '../../../../src/core/tables/TbSysOpen';
import { questions, texts, tips } from '../rows';
import { system } from '../systems';

export default [
  // The menu switches it on with its first other button.
  ...system({
    id: GameEnum.ID_ARROW,
    name: '收起菜单',
    icon: 'btn_MainArrow01',
    show: ShowType.WHEN_TOLD,
    menu: { place: 'top', sort: 0 },
    popup: 'none',
  }),
  tips({
    115: '当前场景没有可以查看的排行',
    146: '请先加入一个宗门',
    591: '请先离开当前副本',
  }),
  questions({
    853: '这位{roleLv}首领有护盾护体，灵宠霜角麒麟可将其击碎。是否前往获取？',
    854: '你已有霜角麒麟，{roleLv}首领的护盾挡不住它。是否前往培养灵宠？',
  }),
  texts({ 3833: '当前没有任何状态效果' }),
];
