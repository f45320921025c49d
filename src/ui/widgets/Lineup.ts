import { control } from '../../kit/display/layout';
import { Node, type NodeProps } from '../../kit/display/Node';

/** Digits and lettering side by side, however wide they turn out. It is as wide as they are together. */
export class Lineup extends Node {
  constructor() {
    super();
    this.once('display', this, this.watch);
  }

  private watch() {
    for (const child of this.children) child.on('resize', this, this.arrange);
    this.arrange();
  }

  private arrange() {
    const height = Math.max(0, ...this.children.map((child) => child.height));
    let x = 0;
    for (const child of this.children) {
      child.pos(x, (height - child.height) / 2);
      x += child.width;
    }
    this.size(x, height);
  }
}

export const lineup = control<Lineup, NodeProps>(Lineup);
