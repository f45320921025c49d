import type { Node } from '../kit/display/Node';
import { UIBase } from './UIBase';

export type Host = readonly [box: Node];

/** It stands in a box of whoever shows it, as a tracker does. */
export class HostedView<V extends Node> extends UIBase<V, Host> {
  override show(host?: Host) {
    this.parent = host?.[0] ?? this.parent;
    super.show(host);
  }
}
