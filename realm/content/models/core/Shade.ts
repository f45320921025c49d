/*
 * Measures how much light reaches points of a triangle mesh. The constructor draws the mesh into
 * one depth map per direction, some spread over the sky and some close around the sun. `sky` and
 * `sun` then put a point through the same projection and add up the directions from which nothing
 * lies in front of it.
 */
import { DepthMap } from './DepthMap';
import { cross, normalize, type Vec } from './vec';

const SIZE = 160;

interface View {
  toLight: Vec;
  side: Vec;
  up: Vec;
  /** Seen from the light. */
  depth: DepthMap;
}

/** How much of the sky and of the sun reaches a point of the figure. */
export class Shade {
  private _sky: View[] = [];
  private _sun: View[] = [];
  private _centre: Vec;
  private _reach: number;

  /** Triangles as corner after corner. */
  constructor(corners: Float32Array, sun: Vec) {
    const low = [Infinity, Infinity, Infinity];
    const high = [-Infinity, -Infinity, -Infinity];
    for (let i = 0; i < corners.length; i++) {
      low[i % 3] = Math.min(low[i % 3]!, corners[i]!);
      high[i % 3] = Math.max(high[i % 3]!, corners[i]!);
    }
    this._centre = [(low[0]! + high[0]!) / 2, (low[1]! + high[1]!) / 2, (low[2]! + high[2]!) / 2];
    // Half the box's diagonal plus 1 keeps every corner inside the map from any direction: with a
    // reach of 80 a unit is one cell, and offsets up to 79 land between 1 and 159.
    this._reach = Math.hypot(high[0]! - low[0]!, high[1]! - low[1]!, high[2]! - low[2]!) / 2 + 1;
    const count = 56;
    for (let i = 0; i < count; i++) {
      // Evenly over the sky and a little below the horizon, where the ground throws light back.
      const z = 1 - ((i + 0.5) / count) * 1.45;
      const angle = i * 2.399963;
      const r = Math.sqrt(1 - z * z);
      this._sky.push(this.view([r * Math.cos(angle), r * Math.sin(angle), z], corners));
    }
    for (let i = 0; i < 6; i++) {
      // Shifts from -0.15 to 0.15 that soften the shade's edge; for i = 1 they are -0.05, 0 and
      // 0.1.
      const spread = (k: number) => (((i * k) % 7) - 3) * 0.05;
      const toLight = normalize([sun[0] + spread(2), sun[1] + spread(3), sun[2] + spread(5)]);
      this._sun.push(this.view(toLight, corners));
    }
  }

  private view(toLight: Vec, corners: Float32Array): View {
    // Close to the z axis a cross product with it would shrink towards zero, so steep lights take
    // y.
    const side = normalize(cross(toLight, Math.abs(toLight[2]) < 0.9 ? [0, 0, 1] : [0, 1, 0]));
    const view = { toLight, side, up: cross(side, toLight), depth: new DepthMap(SIZE, SIZE) };
    const p = new Float64Array(9);
    for (let i = 0; i < corners.length; i += 9) {
      for (let k = 0; k < 9; k += 3) {
        const [x, y, z] = [corners[i + k]!, corners[i + k + 1]!, corners[i + k + 2]!];
        this.project(view, x, y, z, p, k);
      }
      view.depth.add(p);
    }
    return view;
  }

  private project(view: View, x: number, y: number, z: number, out: Float64Array, at: number) {
    const [dx, dy, dz] = [x - this._centre[0], y - this._centre[1], z - this._centre[2]];
    const { side, up, toLight } = view;
    const scale = SIZE / 2 / this._reach;
    out[at] = (dx * side[0] + dy * side[1] + dz * side[2]) * scale + SIZE / 2;
    out[at + 1] = (dx * up[0] + dy * up[1] + dz * up[2]) * scale + SIZE / 2;
    out[at + 2] = dx * toLight[0] + dy * toLight[1] + dz * toLight[2];
  }

  private _at = new Float64Array(3);

  private lit(view: View, point: Vec) {
    this.project(view, point[0], point[1], point[2], this._at, 0);
    const [x, y, depth] = [this._at[0]! | 0, this._at[1]! | 0, this._at[2]!];
    if (x < 0 || y < 0 || x >= SIZE || y >= SIZE) return true;
    // Larger is nearer to the light. The margin keeps a surface from shading itself: with 10 in
    // the map, a point at 9 is lit, one at 8 is not.
    return view.depth.nearness[y * SIZE + x]! < depth + 1.6;
  }

  /** The open part of the sky over a surface at this point, from 0 to 1. */
  sky(point: Vec, normal: Vec) {
    let [open, all] = [0, 0];
    for (const view of this._sky) {
      const { toLight } = view;
      const facing = toLight[0] * normal[0] + toLight[1] * normal[1] + toLight[2] * normal[2];
      // Directions behind or along the surface count neither as open nor as blocked.
      if (facing <= 0.02) continue;
      all += facing;
      if (this.lit(view, point)) open += facing;
    }
    return all ? open / all : 0;
  }

  /**
   * Leaves the surface's own slant to the caller; the result moves in sixths.
   */
  sun(point: Vec) {
    let open = 0;
    for (const view of this._sun) if (this.lit(view, point)) open++;
    return open / this._sun.length;
  }
}
