/*
 * Setting the index and adding a child both end in the same check, which compares the child's name
 * with the selected index, so its position among the children plays no part.
 */
import { Node, type NodeProps } from './Node';

export interface ViewStackProps extends NodeProps {
  selectedIndex?: number;
}

/** Shows one of its children, named item0, item1 … */
export class ViewStack extends Node {
  private _selectedIndex = 0;

  get selectedIndex() {
    return this._selectedIndex;
  }
  set selectedIndex(value: number) {
    this._selectedIndex = value;
    for (const child of this.children) this.showOrHide(child);
  }

  override addChildAt<T extends Node>(child: T, index: number): T {
    super.addChildAt(child, index);
    this.showOrHide(child);
    return child;
  }

  private showOrHide(child: Node) {
    // Children with other names keep the visibility they have.
    if (/^item\d+$/.test(child.name)) child.visible = child.name === `item${this._selectedIndex}`;
  }
}
