import { Container } from 'pixi.js';

/**
 * What PixiJS draws for a node. PixiJS places all its kinds of containers with one function, where each number
 * that is read takes memory; for the many that move without turning, this one takes none.
 */
export class NodeView extends Container {
  override updateLocalTransform() {
    // A destroyed one has no place any more; if it is shown again, it must not end the drawing of all others.
    if (this.destroyed) return;
    if (this.rotation) return super.updateLocalTransform();
    const { localTransform: matrix, _position: position, _scale: scale, _pivot: pivot } = this;
    matrix.a = scale.x;
    matrix.b = matrix.c = 0;
    matrix.d = scale.y;
    matrix.tx = position.x - pivot.x * scale.x;
    matrix.ty = position.y - pivot.y * scale.y;
  }
}
