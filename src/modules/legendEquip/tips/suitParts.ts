// What the boxes of a suit and of its skill share.
import { AttributeModel, type ShownAttribute } from '../../../core/attributes/AttributeModel';
import { ColorUtils } from '../../../core/ColorUtils';
import { box, build, image, label } from '../../../kit/display/layout';
import type { Node } from '../../../kit/display/Node';
import { fontSize, gap, text } from '../../../ui/theme';
import type { LegendSuitVo } from '../LegendSuitVo';

export const BOX_WIDTH = 360;
export const TITLE_HEIGHT = 30;
export const LINE = 25;
const NAMES = { inRow: 4, apart: 90 };

export const small = { ...text.body, fontSize: fontSize.small } as const;

export const toneOf = (isReached: boolean) =>
  isReached ? ColorUtils.GREEN_TEXT : ColorUtils.DARKYELLOW_TEXT;

export const boxTitle = (words: string) =>
  box({ name: 'box_title' }, [
    image({ skin: 'Common/band.png', width: BOX_WIDTH, height: 26 }),
    label({ text: words, ...text.value, x: gap.tight, height: 26, valign: 'middle' }),
  ]);

export function attributeText({ key, value }: ShownAttribute): string {
  const model = AttributeModel.instance;
  return `${model.getAttName(key)} ${typeof value === 'string' ? value : model.getAttValueByType(key, value)}`;
}

/** The names of a suit's pieces, lit as they count. Answers their height. */
export function drawMembers(parent: Node, suit: LegendSuitVo, lead = LINE): number {
  suit.equipPosList.forEach((slot, i) => {
    const name = label({
      ...small,
      text: suit.getEquipPosName(slot),
      color: toneOf(!!suit.getEquipPosStatus(slot)),
      x: (i % NAMES.inRow) * NAMES.apart,
      y: Math.floor(i / NAMES.inRow) * lead,
    });
    parent.addChild(build(name));
  });
  return Math.ceil(suit.equipPosList.length / NAMES.inRow) * lead;
}

/** Puts boxes below each other, in place of the earlier ones. Answers their height. */
export function stackBoxes(parent: Node, boxes: readonly Node[], apart = 0): number {
  parent.destroyChildren();
  let y = 0;
  for (const one of boxes) y += parent.addChild(one).pos(0, y).height + apart;
  return Math.max(0, y - apart);
}
