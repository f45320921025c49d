/*
 * Lays out the suit window: the sky with the constellation on the left, a sheet with power,
 * attributes and effects on the right, and a tip that floats over both. The names are the handles
 * by which HorseSuitModule fills it. lineSp and qiuSp start empty and receive their lines and
 * cells at run time.
 */
import { box, dialog, image, label, richText } from '../../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { fontSize, gap, text } from '../../../ui/theme';
import { attributeTable } from '../../../ui/widgets/AttributeTable';
import { powerPlate } from '../../../ui/widgets/PowerPlate';

const { top, side, bottom } = dialogInset;
const SKY = { width: 580, height: 450 } as const;
const SHEET = { width: 330, height: SKY.height } as const;
/**
 * The sheet's content column, with the same margin on both sides. The tip is as wide as the sheet
 * and uses it too.
 */
const inner = { x: gap.edge, width: SHEET.width - 2 * gap.edge } as const;
/**
 * Has no y, as the sheet sets a fixed one while the tip's text is placed under its table at run
 * time.
 */
const effects = { ...text.body, fontSize: fontSize.small, ...inner, wordWrap: true, leading: 6 } as const;

const heading = (words: string, y: number) =>
  box({ ...inner, y, height: 32 }, [
    image({ skin: 'Common/band.png', width: inner.width, height: 32 }),
    label({ text: words, ...text.heading, centerX: 0, centerY: 0 }),
  ]);

/**
 * Children are drawn in order, so the lines lie beneath the nodes and the tip above everything.
 * The tip ignores the mouse; otherwise it could take the pointer from the node beneath, whose
 * `out` would hide it.
 */
export const HorseSuitUI = dialog(
  'ui.modules.Horse.HorseSuitUI',
  box({ width: SKY.width + gap.item + SHEET.width + 2 * side, height: top + SKY.height + bottom }, [
    dialogFrame('HorseSuit/heading.png'),
    box({ x: side, y: top, ...SKY }, [
      image({ skin: 'bigImage/HorseSuit/sky.jpg', ...SKY }),
      box({ name: 'lineSp' }),
      box({ name: 'qiuSp', ...SKY }),
      label({ text: '坐骑总等级', ...text.overlay, x: gap.edge, bottom: gap.edge + 4 }),
      label({ name: 'totleLv', ...text.title, x: 106, bottom: gap.edge }),
    ]),
    box({ x: side + SKY.width + gap.item, y: top, ...SHEET }, [
      image({ skin: 'Common/panel.png', ...SHEET }),
      powerPlate({ name: 'power', centerX: 0, y: gap.edge }),
      heading('套装属性', 74),
      attributeTable({ name: 'nowList', ...inner, y: 114 }),
      heading('套装特效', 236),
      richText({ name: 'dec', ...effects, y: 280 }),
    ]),
    box({ name: 'tipsSp', width: SHEET.width, visible: false, mouseEnabled: false }, [
      image({ skin: 'HorseSuit/tipGround.png', left: 3, right: 3, top: 3, bottom: 3 }),
      image({ skin: 'Common/panel.png', left: 0, right: 0, top: 0, bottom: 0 }),
      attributeTable({ name: 'nowListTip', ...inner, y: gap.edge }),
      richText({ name: 'decTip', ...effects }),
    ]),
  ]),
);
