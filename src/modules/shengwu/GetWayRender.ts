/*
 * Draws one row of a list of places where an item can be had, with a link that leads there. The
 * list hands each row its GetWay through dataSource, which looks up the link's icon and name and
 * keeps the way for a later click.
 */
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { box, image, label, view } from '../../kit/display/layout';
import { color, gap, text } from '../../ui/theme';

const size = { width: 420, height: 36 } as const;

const ItemWayUI = view(
  'ui.ItemWayUI',
  box(size, [
    image({ skin: 'Common/row.png', ...size }),
    // Without the name beneath it: so small, nobody could read that.
    box({ x: gap.item, width: 36, height: 34, clip: true }, [
      image({ name: 'img_icon', x: -6, y: 1, width: 48, height: 48 }),
    ]),
    label({ text: '[推荐]', ...text.body, color: color.gold, x: 54, centerY: 0 }),
    label({ name: 'lb_name', ...text.body, x: 114, centerY: 0 }),
    label({
      name: 'lb_go',
      text: '前往',
      ...text.body,
      color: color.link,
      underline: true,
      right: 0,
      width: 88,
      height: size.height,
      align: 'center',
      valign: 'middle',
    }),
  ]),
);

/** A link, and the item that is found there. */
export interface GetWay {
  readonly way: string;
  readonly id: string;
}

export class GetWayRender extends ItemWayUI {
  private _way: GetWay | undefined;

  constructor() {
    super();
    this.lb_go.on('click', this, this.go);
  }

  /**
   * Rows can be given new data or none, so both fields are written each time; without a link they
   * become empty.
   */
  set dataSource(way: GetWay | undefined) {
    this._way = way;
    const link = way && Global.model.user.linkVos[Number(way.way)];
    this.img_icon.skin = link?.iconStr ? `${Global.sysIcon}${link.iconStr}.png` : '';
    this.lb_name.text = link?.name ?? '';
  }

  /**
   * The listener is set once and reads the way of the moment. A link whose magicFace says closed
   * does nothing; the item's id goes along to the target.
   */
  private go() {
    if (!this._way) return;
    const { user, assist } = Global.model;
    const { way, id } = this._way;
    if (user.linkVos[Number(way)]?.magicFace.toLowerCase() !== GameEnum.CLOSE) assist.toLink(way, true, [id]);
  }
}
