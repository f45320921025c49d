/*
 * Shows an appearance's details as four sections stacked in one column: a table of basic
 * attributes and three texts. `show` picks the level to describe, fills the sections, hides those
 * without content and places each text section below what is visible above it. The node's height
 * follows from that stack, and callers may read it after `show`.
 */
import { Global } from '../../core/Global';
import { StringUtils } from '../../core/helpers/StringUtils';
import { box, build, richText } from '../../kit/display/layout';
import { Node } from '../../kit/display/Node';
import { raiseAreas, raiseHeading } from '../../ui/frame/raisePage';
import { color, gap, text } from '../../ui/theme';
import { attributeTable } from '../../ui/widgets/AttributeTable';
import { FashionTypes } from './FashionTypes';
import type { TbFanshionType } from './tables';

export const SHEET_WIDTH = raiseAreas.extra.width;
const BELOW_HEADING = 40;
const COLON = '：';

const tableSection = box({ width: SHEET_WIDTH }, [
  raiseHeading('基础属性'),
  attributeTable({ name: 'body', y: BELOW_HEADING, width: SHEET_WIDTH }),
]);

const textSection = (heading: string, ink: string) =>
  box({ width: SHEET_WIDTH }, [
    raiseHeading(heading),
    richText({
      name: 'body',
      ...text.body,
      color: ink,
      x: gap.edge,
      y: BELOW_HEADING,
      width: SHEET_WIDTH - 2 * gap.edge,
      wordWrap: true,
      leading: gap.item,
    }),
  ]);

/** What leads there is a link. */
function wayLines(id: string): string[] {
  // An unknown id yields two empty lists, and with them a hidden section.
  const { equiptxt = [], way = [] } = Global.model.props.getEquipVoById(id) ?? {};
  return equiptxt
    .filter(Boolean)
    .map((line, i) =>
      way[i] ? `<a href="event:${way[i]}"><u>${StringUtils.color(line, color.link)}</u></a>` : line,
    );
}

function bestLine(line: string): string {
  // "A：5" becomes a coloured "A：" and a plain "5"; a line without the colon comes back as it is.
  const [name, value] = line.split(COLON);
  return value === undefined ? name : StringUtils.color(name + COLON, color.link) + value;
}

/** What an appearance gives at its level, and where it is found. A section without lines takes no room. */
export class FashionAttribute extends Node {
  private readonly _basic = this.addChild(build(tableSection));
  private readonly _best = this.addChild(build(textSection('极品属性', color.text)));
  private readonly _special = this.addChild(build(textSection('特殊效果', color.gold)));
  private readonly _ways = this.addChild(build(textSection('获取途径', color.caption)));

  private _id = '';

  constructor() {
    super();
    for (const section of [this._basic, this._best, this._special, this._ways]) section.visible = false;
    // The id is read at the click, so one listener serves whichever appearance was shown last.
    this._ways.body.on('link', this, (link: string) => Global.model.assist.toLink(link, true, [this._id]));
  }

  show({ id, strength }: TbFanshionType) {
    const { fashion } = Global.model;
    this._id = id;
    const hasStars = strength === FashionTypes.PROMOTE_TYPE.CAN_PROMOTE;
    // A piece that can be raised shows its own level, but at least the first: level 5 gives 5, and
    // 0, not owned yet, gives 1. The others show level 1.
    const level = fashion.strengthenVo[id]?.[hasStars ? Math.max(1, fashion.getLvById(id)) : 1];
    this._basic.visible = !!level?.getMagic;
    this._basic.body.showOnly(level?.basePropertys ?? []);
    const texts = [
      [this._best, level?.greatDescs.map(bestLine)],
      [this._special, level?.specialDescs],
      [this._ways, wayLines(id)],
    ] as const;
    // Top of the next section. A visible table pushes it down by heading, body and gap; a hidden
    // one leaves it at 0.
    let y = this._basic.visible ? BELOW_HEADING + this._basic.body.height + gap.item : 0;
    // The default covers a level that is not in the table, which gives no lines at all.
    for (const [section, lines = []] of texts) {
      section.visible = lines.length > 0;
      section.y = y;
      // Set before the height is read in the next step, which has to be that of the new lines.
      section.body.html = lines.join('<br>');
      if (section.visible) y += BELOW_HEADING + section.body.height + gap.edge;
    }
    this.height = y - gap.edge;
  }
}
