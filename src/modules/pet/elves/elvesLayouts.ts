import { box, checkBox, image, label, list, view } from '../../../kit/display/layout';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { gap, text } from '../../../ui/theme';
import { mainButton, sideButton } from '../../../ui/widgets/controls';
import { countDown } from '../../../ui/widgets/CountDown';
import { figureBox } from '../../../ui/widgets/FigureBox';
import { priced } from '../../../ui/widgets/Price';
import { skillSlots } from '../../../ui/widgets/SkillSlots';
import { starRow } from '../../../ui/widgets/StarRow';
import { heading, helpButton, inSheet, sheet, sheetGround, stageSize } from '../layoutParts';
import { valueRow } from '../ValueRow';
import { trialClock } from './showElves';
import { SkillCard } from './SkillCard';

const elvesStage = () =>
  box(stageSize, [
    image({ name: 'img_bg', skin: 'bigImage/Pet/lcbg.jpg', ...stageSize }),
    image({ name: 'img_name', centerX: 0, y: gap.item }),
    figureBox({ name: 'box_pet', centerX: 0, y: 70, width: 460, height: 450, turn: -16, zoom: 0.9 }),
  ]);

const skillPanel = () =>
  box({ name: 'img_lock', width: sheet.width, height: 360 }, [
    heading('精灵技能', gap.edge),
    list({
      name: 'list_skill',
      cell: SkillCard,
      ...inSheet,
      y: 60,
      height: 288,
      repeatX: 1,
      spaceY: gap.item,
      selectEnable: false,
    }),
  ]);

export const GeniusUI = view(
  'ui.modules.Pet.GeniusUI',
  box(pageSize, [
    elvesStage(),
    helpButton(),
    checkBox({
      name: 'check_withdraw',
      skin: 'Common/checkbox.png',
      label: '只由精灵拾取',
      labelSize: text.body.fontSize,
      labelColors: text.value.color,
      x: 240,
      y: 536,
    }),
    box(sheet, [
      sheetGround(),
      skillPanel(),
      box({ name: 'box_now', width: sheet.width, height: 310 }, [
        heading('精灵属性', gap.edge),
        valueRow('row_damage', '伙伴伤害：', 60),
        valueRow('row_freeze', '冰冻概率：', 100),
        heading('精灵技能', 160),
        skillSlots({ name: 'slots', centerX: 0, y: 206 }),
      ]),
      box({ name: 'box_cost', y: 320, width: sheet.width, height: 170 }, [
        heading('精灵升级', 0),
        starRow({ name: 'list_xing', centerX: 0, y: 60 }),
      ]),
      image({ name: 'lb_last', skin: 'Common/Maxed.png', centerX: 0, y: 400 }),
      priced(
        { centerX: 0, bottom: gap.edge },
        { name: 'lb_copper1' },
        mainButton({ name: 'btn_Rise', width: 176 }),
      ),
    ]),
  ]),
);

export const GeniusActivationUI = view(
  'ui.modules.Pet.GeniusActivationUI',
  box(pageSize, [
    elvesStage(),
    box({ name: 'box_time', x: 170, y: 528, width: 300, height: 44 }, [
      image({ skin: 'Common/band.png', width: 300, height: 44 }),
      countDown({
        name: 'lb_time',
        format: trialClock,
        pattern: '体验倒计时 {time}',
        fontSize: text.heading.fontSize,
        centerX: 0,
        centerY: 0,
      }),
    ]),
    box(sheet, [
      sheetGround(),
      skillPanel(),
      label({
        ...text.caption,
        text: '与精灵结下契约，它便永远相随，\n还能升级，蜕变为新的模样。',
        ...inSheet,
        y: 400,
        align: 'center',
        leading: gap.item,
      }),
      sideButton({ name: 'btn_pet', label: '培养灵宠', x: 32, bottom: gap.edge }),
      mainButton({ name: 'btn_firstcharge', label: '永久拥有', right: 32, bottom: gap.edge }),
    ]),
  ]),
);
