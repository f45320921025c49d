import { Global } from '../../core/Global';
import { gap } from '../../ui/theme';
import type { DescriptionRow } from './BuffDisplayModel';
import { BuffAdditionItemUI, BuffItemUI, LINE_HEIGHT, ROW_HEIGHT, ROW_WIDTH } from './BuffUI';

/** A name with its value right behind it. */
export class BuffAdditionItem extends BuffAdditionItemUI {
  show({ key, value }: DescriptionRow): this {
    this.lb_name.text = key;
    this.lb_value.text = value;
    this.lb_value.x = this.lb_name.width + gap.tight;
    return this;
  }
}

/** What the lines of players and of monsters share: an icon, a title and rows. */
export class BuffLine extends BuffItemUI {
  protected showHead(title: string, icon: string) {
    this.lb_title.text = title;
    this.img_buff.skin = icon && `${Global.buffIconPath}${icon}.png`;
  }

  /** Two side by side where they fit. The line grows with them. */
  protected showRows(rows: readonly DescriptionRow[], least = LINE_HEIGHT) {
    const { list_buff: list } = this;
    list.visible = true;
    this.desSp.visible = false;
    const cells = rows.map((row) => list.addChild(new BuffAdditionItem().show(row)));
    const columns = cells.every(({ width }) => width < ROW_WIDTH) ? 2 : 1;
    cells.forEach((cell, i) => cell.pos((i % columns) * ROW_WIDTH, Math.floor(i / columns) * ROW_HEIGHT));
    this.fit(Math.max(least, list.y + Math.ceil(cells.length / columns) * ROW_HEIGHT + gap.tight));
  }

  protected fit(height: number) {
    this.height = this.img_line.height = height;
  }
}
