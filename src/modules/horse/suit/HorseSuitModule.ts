/*
 * Fills the suit window from the horse model and keeps it current. Opening draws what the model
 * already holds and then asks the realm; the answer comes back as HORSE_SUIT_INFO and runs upPanel
 * again. That method picks the page, fills the sheet, reuses the node cells and redraws the lines
 * between them. The cells report clicks and hovers, and hovering drives a single shared tip.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import type { Place } from '../../../core/helpers/tiles';
import { Image } from '../../../kit/display/Image';
import type { PointerInput } from '../../../kit/display/Node';
import { CloseHandle } from '../../../ui/CloseHandle';
import { gap } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { SuitPart } from '../HorseModel';
import type { TbHorseSuit } from '../TbHorseSuit';
import { HorseSuitItem } from './HorseSuitItem';
import { HorseSuitUI } from './HorseSuitUI';

const LINE = 3;
const TIP_FROM_POINTER = 25;

/** The constellation of the mounts' suit. It stands above the mount window. */
export class HorseSuitModule extends UIBase<InstanceType<typeof HorseSuitUI>> {
  /**
   * Both pools only grow. Cells beyond the page's need are taken off the display, lines beyond it
   * are hidden, and both wait here for a longer page.
   */
  private readonly _cells: HorseSuitItem[] = [];
  private readonly _lines: Image[] = [];

  override get mdrName() {
    return 'HorseSuit';
  }

  override get canBack() {
    return false;
  }

  protected override initMdr() {
    this._view = new HorseSuitUI();
    new CloseHandle(this, this._view.btn_close);
  }

  protected override registerN() {
    this.subscribe(EventEnum.HORSE_SUIT_INFO, this.upPanel);
    // In the window beneath, a mount may still be rising by itself; with a new star the suits are asked for anew.
    this.subscribe(EventEnum.HORSE_UP, (_, stars) => stars && Global.model.horseProxy.send_1178());
  }

  protected override opened() {
    // The tip is shared by all cells, so one left over from an earlier opening must not reappear.
    this._view.tipsSp.visible = false;
    this.upPanel();
    this.inquire(() => Global.model.horseProxy.send_1178());
  }

  private upPanel() {
    const { _view: ui, _cells: cells } = this;
    const { curSuit: now, nextSuit: next, horseSuitList, suitEffects, totalLv } = Global.model.horse;
    // Behind a page's last node comes the next page.
    const { page } = next ?? now ?? {};
    // With neither a current nor a next suit there is no page to draw, and the window stays as it
    // was.
    if (page === undefined) return;
    const nodes = horseSuitList.get(page)?.suitDic.values ?? [];
    ui.power.value = now?.curPower ?? 0;
    ui.nowList.show(now?.propertys ?? [], next?.propertys);
    ui.dec.html = suitEffects;
    ui.totleLv.text = String(totalLv);
    // Going from five nodes to three detaches cells 3 and 4 but keeps them in the pool; a later
    // page of five adds them back below.
    while (cells.length < nodes.length) cells.push(this.makeCell());
    for (const spare of cells.slice(nodes.length)) spare.removeSelf();
    nodes.forEach((_, i) => (cells[i].parent ? cells[i] : ui.qiuSp.addChild(cells[i])).show(nodes, i));
    this.drawLines(page, nodes[0].isReachedAt(totalLv));
  }

  private makeCell(): HorseSuitItem {
    const cell = new HorseSuitItem();
    // The handlers read tbData when the event fires, not when the cell is made, so a reused cell
    // answers for the node it shows now.
    cell.on('click', this, () => cell.tbData && Global.model.horseProxy.send_1179(cell.tbData.id));
    cell.on('over', this, (pointer: PointerInput) => cell.tbData && this.showTip(cell.tbData, pointer));
    cell.on('move', this, this.placeTip);
    cell.on('out', this, () => (this._view.tipsSp.visible = false));
    return cell;
  }

  private drawLines(page: number, isFirstReached: boolean) {
    const { horse } = Global.model;
    // Joins neighbouring points: A, B, C give A to B and B to C, while one point or none gives no
    // segment.
    const segments = (points: Place[], skinOf: (index: number) => string) =>
      points.slice(1).map((to, i) => ({ from: points[i], to, skin: `HorseSuit/${skinOf(i)}.png` }));
    // The activated stretch comes first, then the rest. In the rest only the opening segment can
    // be lineNext, and only when the page's first node is reached.
    const all = [
      ...segments(horse.getPointsBySuit(page, SuitPart.ACTIVATED), () => 'lineLit'),
      ...segments(horse.getPointsBySuit(page, SuitPart.REST), (i) =>
        !i && isFirstReached ? 'lineNext' : 'lineDark',
      ),
    ];
    const { _lines: lines } = this;
    while (lines.length < all.length) lines.push(this._view.lineSp.addChild(new Image()));
    lines.forEach((line, i) => (line.visible = i < all.length));
    all.forEach(({ from, to, skin }, i) => {
      // A line is one image laid at `from`, stretched to the distance and turned towards `to`.
      // From (10, 10) to (40, 50) it is 30 across and 40 down, so 50 long and turned by about 53
      // degrees. The vertical anchor keeps its thickness centred on the points.
      const [across, down] = [to.x - from.x, to.y - from.y];
      const rotation = (Math.atan2(down, across) * 180) / Math.PI;
      Object.assign(lines[i], { skin, rotation, anchorY: 0.5 });
      lines[i].pos(from.x, from.y).size(Math.hypot(across, down), LINE);
    });
  }

  /**
   * Works from top to bottom because each step needs the one before: the table's height places the
   * text, the text's height sizes the tip, and placeTip needs that size to keep the tip inside the
   * window.
   */
  private showTip(row: TbHorseSuit, pointer: PointerInput) {
    const { tipsSp, nowListTip, decTip } = this._view;
    nowListTip.showOnly(row.propertys);
    decTip.html = row.dec.join('<br>');
    decTip.y = nowListTip.y + nowListTip.height + gap.item;
    tipsSp.height = decTip.y + decTip.height + gap.edge;
    tipsSp.visible = true;
    this.placeTip(pointer);
  }

  private placeTip({ stageX, stageY }: PointerInput) {
    const { _view: ui } = this;
    const { x, y } = ui.globalToLocal(stageX, stageY);
    // The tip follows below and to the right of the pointer but stops at the lower edge: in a
    // window 500 high, a tip of 200 with the pointer at 400 lands at 300, not 425. Only y is
    // limited.
    ui.tipsSp.pos(x + TIP_FROM_POINTER, Math.min(y + TIP_FROM_POINTER, ui.height - ui.tipsSp.height));
  }
}
