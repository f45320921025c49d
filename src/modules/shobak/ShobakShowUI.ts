import { box, embed, image, label, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { fontSize, gap, text } from '../../ui/theme';
import { mainButton, sideButton } from '../../ui/widgets/controls';
import { rewardRow } from '../../ui/widgets/RewardRow';
import { OfficeSlot } from './OfficeSlot';
import { rewardNames } from './rewardNames';

const stage = { width: pageSize.width, height: 400 } as const;
const PRIZE = 345;

const prize = <const N extends string>(name: N, place: number) =>
  box({ x: place * (PRIZE + gap.item), y: 408, width: PRIZE, height: 104 }, [
    image({ skin: 'Common/row.png', width: PRIZE, height: 104 }),
    label({ ...text.heading, text: rewardNames[place], x: gap.edge, y: 40 }),
    rewardRow({ name, x: 120, y: 21, width: 212 }),
  ]);

export const ShobakShowUI = view(
  'ui.modules.ShobakShow.ShobakShowUI',
  box(pageSize, [
    image({ name: 'img_bg', skin: 'bigImage/ShobakShow/palace.png', ...stage }),
    box({ name: 'box_info', ...pageSize }, [
      label({ name: 'lb_holder', ...text.title, x: gap.wide, y: gap.edge }),
      embed(OfficeSlot, { name: 'slot1', x: 425, y: 24 }),
      embed(OfficeSlot, { name: 'slot2', x: 220, y: 48 }),
      embed(OfficeSlot, { name: 'slot3', x: 630, y: 48 }),
      embed(OfficeSlot, { name: 'slot4', x: 15, y: 66 }),
      embed(OfficeSlot, { name: 'slot5', x: 835, y: 66 }),
      sideButton({ name: 'btn_treasure', label: '王城宝库', right: 344, bottom: 4 }),
      sideButton({ name: 'box_help', label: '攻城规则', right: 172, bottom: 4 }),
    ]),
    box({ name: 'box_rule', ...pageSize }, [
      image({ skin: 'Common/panel.png', x: 120, y: 40, width: 811, height: 320 }),
      label({
        name: 'lb_rules',
        ...text.body,
        fontSize: fontSize.small,
        x: 150,
        y: 62,
        width: 760,
        wordWrap: true,
        leading: 10,
      }),
      sideButton({ name: 'btn_fanhui', label: '返 回', right: 172, bottom: 4 }),
    ]),
    prize('list_1', 0),
    prize('list_2', 1),
    prize('list_3', 2),
    label({ name: 'lb_startTime', ...text.value, x: gap.edge, bottom: 20 }),
    mainButton({ name: 'enter_btn', label: '前往攻城', right: 0, bottom: 4 }),
  ]),
);
