/*
 * Draws one exchange and sends the request for it. Setting dataSource works out from the bag how
 * many trades are possible, and the texts, the colour, the button and its effect all follow from
 * that number. The click handler reads the row that was set last, so a cell can be reused for
 * another row.
 */
import { Global } from '../../../core/Global';
import { box, embed, image, label, view } from '../../../kit/display/layout';
import { Showpiece } from '../../../ui/cells/Showpiece';
import { fontSize, gap, text } from '../../../ui/theme';
import { UIHelper } from '../../../ui/UIHelper';
import { sideButton } from '../../../ui/widgets/controls';
import { stateColor } from '../pageParts';
import type { TbBossDiamond } from '../tables';

export const tradeCell = { width: 170, height: 262 } as const;
const COIN = 30;
/**
 * Leaves room for the caption of two characters before the coin.
 */
const COIN_X = 2 * fontSize.body + gap.tight;

export const DiamondResourceItemUI = view(
  'ui.modules.BattleBoss.DiamondResourceItemUI',
  box(tradeCell, [
    image({ skin: 'Common/row.png', ...tradeCell }),
    embed(Showpiece, { name: 'item', x: 10, y: 4 }),
    label({ name: 'lb_num', ...text.body, y: 150, width: tradeCell.width, align: 'center' }),
    box({ name: 'box_diamond', y: 174 }, [
      // Without it the gain would read as a price.
      label({ ...text.caption, text: '可得', y: 4 }),
      image({ skin: 'Common/Main_Money02.png', x: COIN_X, width: COIN, height: COIN }),
      label({ name: 'lb_money', ...text.value, x: COIN_X + COIN + gap.tight, y: 4 }),
    ]),
    box({ name: 'box_btn', x: 20, y: 208 }, [
      sideButton({ name: 'btn_resource', label: '兑 换', width: 130, height: gap.thumb }),
    ]),
  ]),
);

/** One material, and the gold for all the trades that the player can make of it; for one, while he can make none. */
export class DiamondResourceRender extends DiamondResourceItemUI {
  private _row: TbBossDiamond | undefined;

  /**
   * The handler is added once for the life of the cell, not with each row, or one click would send
   * several requests.
   */
  constructor() {
    super();
    this.btn_resource.on('click', this, () => {
      if (this._row) Global.model.battleBossProxy.sendBossDiamondResource(this._row.id);
    });
  }

  set dataSource(row: TbBossDiamond | undefined) {
    this._row = row;
    // An emptied cell keeps its old picture, but a click on it sends nothing.
    if (!row) return;
    const [itemId, needed] = row.counsumePars;
    const held = Global.model.props.getPropCount(itemId);
    // With 7 held and 2 needed, 3 trades are possible; at 10 gold each the cell shows 30. With 1
    // held there are 0 trades: it shows the 10 of a single one and the button is disabled.
    const trades = Math.floor(held / Number(needed));
    this.item.show(itemId, 1);
    this.lb_num.text = `(${held}/${needed})`;
    this.lb_num.color = stateColor(trades > 0);
    this.lb_money.text = String(Number(row.awardPars[1]) * Math.max(trades, 1));
    // Centres caption, coin and sum as one group. It needs the width of the new sum, so the text
    // has to be set before.
    this.box_diamond.x = Math.round((this.width - this.lb_money.x - this.lb_money.width) / 2);
    this.btn_resource.disabled = !trades;
    UIHelper.showBtnEffect(this.btn_resource, trades > 0, 'CommBtnEffect02');
  }
}
