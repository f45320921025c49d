/*
 * Lays out the three skill tips as dialogs whose named parts the mediators fill. Small helpers
 * supply what they share: ground, close button, dividing line and description. The heights given
 * here are only a start for the two tips with a description, whose classes set the height to suit
 * the text, so what belongs at the foot is placed by `bottom`.
 */
import { box, button, dialog, image, label, richText } from '../../../kit/display/layout';
import { color, gap, text } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';
import { costCells } from '../CostCells';

const WIDTH = 400;
/**
 * Leaves 30 free on both sides: 400 - 60 = 340 for the text.
 */
const column = { x: 30, width: WIDTH - 60 } as const;
const icon = { x: 30, y: 30, width: 72, height: 72 } as const;

/**
 * Tied to all four edges, so the ground grows with the window when its height is changed.
 */
const ground = () =>
  image({ name: 'img_bg_con', skin: 'Common/window.png', left: 0, right: 0, top: 0, bottom: 0 });
const closer = () => button({ name: 'img_close', skin: 'Common/btn_close.png', right: -6, y: -6 });
const rule = () => image({ skin: 'Common/line.png', left: 30, right: 30, y: 110, height: 12 });
/**
 * The type parameter keeps the name as a literal type, so that the part can be typed under that
 * very name on the view.
 */
const description = <const N extends string>(name: N) =>
  richText({ name, ...text.body, ...column, y: 130, leading: gap.item, wordWrap: true });

/**
 * `jihuoBtn` and `btn_buy` lie on the same spot, so at most one may be visible. `lb_buy` has no
 * `y` because it depends on the height of the description and is set on opening.
 */
export const PetNewSkillTipsUI = dialog(
  'ui.modules.Pet.PetNewSkillTipsUI',
  box({ width: WIDTH, height: 360 }, [
    ground(),
    image({ name: 'skillIcon', ...icon }),
    label({ name: 'lb_name', ...text.heading, x: 116, y: 36 }),
    label({ name: 'skillType', ...text.caption, x: 116, y: 72 }),
    image({ name: 'img_yjh', skin: 'Pet/activated.png', right: 36, y: 36 }),
    rule(),
    description('txtInfo'),
    label({ name: 'lb_buy', ...text.body, ...column, align: 'center' }),
    costCells({ name: 'jiHuoItemList', centerX: 0, bottom: 90 }),
    mainButton({ name: 'jihuoBtn', label: '激 活', centerX: 0, bottom: 28 }),
    mainButton({ name: 'btn_buy', centerX: 0, bottom: 28 }),
    closer(),
  ]),
);

/**
 * `box_desc` and its labels have no `x`: the middle label changes with the level, so all are
 * placed once the widths are known.
 */
export const PetMbSkillTipUI = dialog(
  'ui.modules.Pet.PetMbSkillTipUI',
  box({ width: WIDTH + 60, height: 200 }, [
    ground(),
    image({ name: 'skillIcon', ...icon }),
    label({ name: 'lb_name', ...text.heading, x: 116, y: 36 }),
    label({ name: 'lb_mbLv', ...text.value, color: color.enough, x: 116, y: 72 }),
    rule(),
    box({ name: 'box_desc', y: 136 }, [
      label({ name: 'lb_desc1', ...text.body, text: '灵宠以' }),
      label({ name: 'lb_desc2', ...text.body, color: color.enough }),
      label({ name: 'lb_desc3', ...text.body, text: '的冰冻之力，有几率冻住怪物' }),
    ]),
    closer(),
  ]),
);

/**
 * Has no close button, as a click anywhere on it closes it.
 */
export const PetSkillDescUI = dialog(
  'ui.modules.Pet.PetSkillDescUI',
  box({ width: WIDTH, height: 250 }, [
    ground(),
    image({ name: 'img_dibian', x: 20, y: 22, width: WIDTH - 40, height: 88 }),
    image({ name: 'img_head', ...icon }),
    image({ name: 'quality', ...icon }),
    label({ name: 'lb_petname', ...text.heading, x: 116, y: 36 }),
    label({ ...text.caption, text: '主动技能与被动技能', x: 116, y: 72 }),
    rule(),
    description('lb_skillexplain'),
    label({ ...text.hint, text: '点击任意位置关闭技能说明', centerX: 0, bottom: 28 }),
  ]),
);
