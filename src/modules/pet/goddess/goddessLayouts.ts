import { box, button, fontClip, image, label, list, view } from '../../../kit/display/layout';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';
import { powerPlate } from '../../../ui/widgets/PowerPlate';
import { priced } from '../../../ui/widgets/Price';
import { skillSlots } from '../../../ui/widgets/SkillSlots';
import { starRow } from '../../../ui/widgets/StarRow';
import { heading, helpButton, inSheet, sheet, sheetGround, stageSize } from '../layoutParts';
import { valueRow } from '../ValueRow';
import { PetNvShenEquipItemRender } from './PetNvShenEquipItemRender';
import { PetNvShenEquipListRender } from './PetNvShenEquipListRender';

const switchButton = {
  skin: 'Common/tab.png',
  y: 526,
  width: 120,
  height: gap.thumb,
  labelSize: fontSize.heading,
  labelColors: color.bright,
} as const;
/** Lies over the host's view, whose buttons stay in reach. */
const overlay = { ...pageSize, mouseThrough: true } as const;

export const goddessUI = view(
  'ui.modules.Pet.goddessUI',
  box(pageSize, [
    box(stageSize, [
      image({ skin: 'bigImage/Pet/heaven.jpg', ...stageSize }),
      image({ name: 'box_beauty', centerX: 0, y: 56, width: 480, height: 480 }),
      powerPlate({ name: 'fc_1', centerX: 0, bottom: gap.item }),
    ]),
    button({ name: 'btn_attribute', label: '培养', ...switchButton, x: gap.wide }),
    button({ name: 'btn_cloth', label: '神饰', ...switchButton, x: 496 }),
    image({ name: 'img_point02', skin: 'GameMain/RedPoint.png', x: 130, y: 520 }),
    image({ name: 'img_point', skin: 'GameMain/RedPoint.png', x: 602, y: 520 }),
    box(sheet, [sheetGround()]),
  ]),
);

export const GoddessAttributesUI = view(
  'ui.modules.Pet.GoddessAttributesUI',
  box(overlay, [
    box({ ...stageSize, mouseThrough: true }, [
      image({ name: 'img_name', centerX: 0 }),
      fontClip({ name: 'fc_2', skin: 'Pet/grade.png', sheet: '0123456789S', x: 30, y: 20 }),
      image({ skin: 'Pet/jie.png', x: 54, y: 18 }),
      button({ name: 'btn_left', skin: 'Common/btn_left.png', x: gap.edge, y: 260 }),
      button({ name: 'btn_right', skin: 'Common/btn_right.png', right: gap.edge, y: 260 }),
    ]),
    helpButton(),
    box(sheet, [
      heading('神女属性', gap.edge),
      valueRow('row_attack', '攻击：', 56),
      valueRow('row_summon', '召唤几率：', 94),
      valueRow('row_drop', '神饰掉率：', 132),
      label({ ...text.caption, text: '每日召唤：', x: 28, y: 184 }),
      label({ name: 'fc_num', ...text.value, x: 127, y: 184 }),
      label({ name: 'lb_num', ...text.value, color: color.enough, y: 184 }),
      label({ ...text.caption, text: '今日剩余：', x: 250, y: 184 }),
      label({ name: 'lb_callnum', ...text.value, x: 349, y: 184 }),
      heading('神女技能', 222),
      skillSlots({ name: 'list_skill', centerX: 0, y: 266 }),
      box({ name: 'box_rise', y: 370, width: sheet.width, height: 210 }, [
        image({ skin: 'Common/line.png', ...inSheet, height: 12 }),
        starRow({ name: 'list_xing', centerX: 0, y: 34 }),
        priced({ centerX: 0, bottom: gap.edge }, { name: 'lb_copper1' }, mainButton({ name: 'btn_Rise' })),
      ]),
      image({ name: 'lb_max', skin: 'Common/Maxed.png', centerX: 0, y: 430 }),
    ]),
  ]),
);

export const GoddessClothUI = view(
  'ui.modules.Pet.GoddessClothUI',
  box(overlay, [
    list({
      name: 'list_0',
      cell: PetNvShenEquipItemRender,
      x: 48,
      y: 90,
      width: 544,
      height: 380,
      repeatX: 2,
      spaceX: 420,
      spaceY: 40,
      selectEnable: false,
      mouseThrough: true,
    }),
    box(sheet, [
      heading('神饰套装', gap.edge),
      list({
        name: 'list_item',
        cell: PetNvShenEquipListRender,
        ...inSheet,
        y: 60,
        height: 330,
        repeatX: 3,
        spaceX: gap.tight,
        spaceY: gap.item,
        scrollBarSkin: 'Common/vscroll.png',
        selectEnable: true,
      }),
      heading('套装奖励', 410),
      label({ name: 'lb_text1', ...text.caption, x: 28, y: 466 }),
      label({ name: 'lb_text2', ...text.value, color: color.enough, y: 466 }),
      label({ name: 'lb_source', ...text.hint, centerX: 0, y: 526 }),
    ]),
  ]),
);
