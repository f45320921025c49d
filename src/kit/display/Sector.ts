import { Mesh, MeshGeometry, Texture } from 'pixi.js';
import { Node } from './Node';

const SEGMENTS = 40;
const TURN = Math.PI * 2;

/** A slice of a disc around its origin that ends at twelve o'clock. Unlike a `Shape`, it changes without allocating. */
export class Sector extends Node {
  private readonly _geometry = new MeshGeometry({
    positions: new Float32Array((SEGMENTS + 2) * 2),
    indices: Uint32Array.from({ length: SEGMENTS * 3 }, (_, i) => i % 3 && Math.floor(i / 3) + (i % 3)),
  });

  constructor(tint: number) {
    super();
    this.addSkin(new Mesh({ geometry: this._geometry, texture: Texture.WHITE })).tint = tint;
  }

  /** `share` of the whole disc, from 0 to 1. */
  draw(radius: number, share: number) {
    const { positions } = this._geometry;
    for (let i = 0; i <= SEGMENTS; i++) {
      const angle = (TURN * share * i) / SEGMENTS;
      positions[i * 2 + 2] = -Math.sin(angle) * radius;
      positions[i * 2 + 3] = -Math.cos(angle) * radius;
    }
    this._geometry.getBuffer('aPosition').update();
  }

  override destroy() {
    super.destroy();
    this._geometry.destroy();
  }
}
