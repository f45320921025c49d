import { type Kinds, mergeGoods, type Params, readCost } from '../../core/helpers/goods';
import { control } from '../../kit/display/layout';
import { Node, type NodeProps } from '../../kit/display/Node';
import { COST_CELL, CostCell } from '../../ui/widgets/CostCell';

/** Held and needed of each part of a cost, without a button. It is as wide as its cells: place it with `centerX`. */
export class CostCells extends Node {
  private readonly _cells: CostCell[] = [];

  show(kinds: Kinds, params: Params) {
    const { _cells: cells } = this;
    const cost = mergeGoods(readCost(kinds, params));
    while (cells.length < cost.length) cells.push(this.addChild(new CostCell()));
    cells.forEach((cell, i) => (cell.visible = i < cost.length));
    cost.forEach((goods, i) => {
      cells[i].pos(i * COST_CELL.width + (COST_CELL.width - COST_CELL.icon) / 2, 0).show(goods);
      cells[i].drawHeld();
    });
    this.size(cost.length * COST_CELL.width, COST_CELL.height);
  }
}

export const costCells = control<CostCells, NodeProps>(CostCells);
