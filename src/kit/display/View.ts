import { Node } from './Node';

/** The root of a layout. It catches the pointer in its whole rectangle, unless it is `mouseThrough`. */
export class View extends Node {
  constructor() {
    super();
    this.mouseEnabled = true;
  }
}
