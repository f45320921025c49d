/*
 * Shows health and mana as bars with numbers, and the main attributes as a list below. All values
 * come from the function given to the constructor, so the page doesn't know whose they are.
 * Opening and each of the three subscribed events read a fresh sheet and redraw everything.
 */
import { EventEnum } from '../../core/EventEnum';
import { box, image, label, view } from '../../kit/display/layout';
import { text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { pageOfPanel } from './AttributeMainUI';
import { lineList, numbered } from './lineList';
import type { Sheet } from './sheets';

const bar = { x: 5, y: 3, width: 298, height: 24 };

/**
 * The name becomes part of the nodes' names: "blood" gives `img_bloodbar` and `lb_bloodnum`. `as
 * const` keeps these exact names in the view's type, so that `opened` can use them.
 */
const pool = <const N extends string>(name: N, skin: string, caption: string, y: number) =>
  box({ y, width: pageOfPanel.width, height: 30 }, [
    image({ skin: 'Common/barBg.png', x: 2, width: bar.width + 6, height: 30 }),
    image({ name: `img_${name}bar` as const, skin, ...bar }),
    label({ ...text.overlay, text: caption, x: 16, height: 30, valign: 'middle' }),
    label({ name: `lb_${name}num` as const, ...text.overlay, ...bar, align: 'center', valign: 'middle' }),
  ]);

const AttributeBasicUI = view(
  'ui.modules.AttributeDisplay.AttributeBasicUI',
  box(pageOfPanel, [
    pool('blood', 'Common/barRed.png', '生命', 0),
    pool('magic', 'Common/barBlue.png', '内力', 34),
    lineList(70),
  ]),
);

/** Health, mana and the main attributes, as a sheet tells them. */
export class AttributeBasicMediator extends UIBase<InstanceType<typeof AttributeBasicUI>> {
  /**
   * Takes a function and not a sheet, because a sheet would be out of date after the next change.
   */
  constructor(private readonly _read: () => Sheet) {
    super();
  }

  override get mdrName() {
    return 'AttributeBasicMediator';
  }

  protected override initMdr() {
    this._view = new AttributeBasicUI();
  }

  protected override registerN() {
    this.subscribe(EventEnum.UPDATE_ROLE_ATTRI, this.opened);
    this.subscribe(EventEnum.UPDATE_HP, this.opened);
    this.subscribe(EventEnum.UPDATE_MP, this.opened);
  }

  protected override opened() {
    const { _view: ui } = this;
    const { health, mana, lines } = this._read();
    // Cuts the bar off at the right instead of squeezing its picture. A share of 0.5 leaves 149 of
    // 298 pixels, and a third leaves 99, rounded down. Shares are expected from 0 to 1.
    const filled = (share: number) => ({
      x: 0,
      y: 0,
      width: Math.floor(bar.width * share),
      height: bar.height,
    });
    ui.lb_bloodnum.text = health.text;
    ui.lb_magicnum.text = mana.text;
    ui.img_bloodbar.clipArea = filled(health.share);
    ui.img_magicbar.clipArea = filled(mana.share);
    ui.list.array = numbered(lines);
  }
}
