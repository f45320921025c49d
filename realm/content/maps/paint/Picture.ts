/** What each pixel of a part of the map shows, before it is lit. */
export class Picture {
  readonly color: Uint8Array;
  /** Sun, sky and own light, 0 to 255. */
  readonly sun: Uint8Array;
  readonly sky: Uint8Array;
  readonly glow: Uint8Array;
  readonly normalX: Int8Array;
  readonly normalY: Int8Array;
  /** Height above the map's level ground in screen pixels; the plan's y is the row plus this. */
  readonly z: Float32Array;
  /** Height of the water surface above the bed, 0 where dry. */
  readonly wet: Float32Array;
  readonly kind: Uint8Array;

  constructor(
    readonly left: number,
    readonly top: number,
    readonly width: number,
    readonly height: number,
  ) {
    const size = width * height;
    this.color = new Uint8Array(size * 3);
    this.sun = new Uint8Array(size);
    this.sky = new Uint8Array(size);
    this.glow = new Uint8Array(size);
    this.normalX = new Int8Array(size);
    this.normalY = new Int8Array(size);
    this.z = new Float32Array(size);
    this.wet = new Float32Array(size);
    this.kind = new Uint8Array(size);
  }
}

export const Kind = { ground: 0, face: 1, water: 2, thing: 3 } as const;
