import type { Node } from '../../kit/display/Node';
import { playCommonEffect, removeCommonEffect } from './commonEffects';

/** One effect of a folder at a time, at the origin of a box. It goes when the box leaves the stage. */
export class LoopingEffect {
  private _name: string | undefined;

  constructor(
    private readonly _box: Node,
    private readonly _path: string,
  ) {}

  /** The one that plays already goes on. */
  show(name: string | undefined) {
    if (this._name && this._name !== name) removeCommonEffect(this._box, this._name);
    this._name = name;
    if (name) playCommonEffect(this._box, name, 0, 0, { path: this._path });
  }
}
