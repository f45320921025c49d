import { defaultProbeLight } from '../../base/defaultProbeLight';
import { Vector3D } from '../../math/Vector3D';
import type { Probe, ProbeArea, Xyz } from '../files/SceneFile';

/** Nearer than the root of this, a point is on its probe. */
const ON_PROBE = 1e-12;

let instance: LightProbeManager | undefined;

/** The light from all around at any point of the current scene, blended from the probes next to it. */
export class LightProbeManager {
  private _dataAry: readonly ProbeArea[] = [];
  private readonly _defaultVec: readonly Vector3D[] = defaultProbeLight();
  private readonly _answer = defaultProbeLight();
  private readonly _point = new Vector3D();
  private readonly _weights = new Float64Array(8);

  static getInstance() {
    return (instance ??= new LightProbeManager());
  }

  setLightProbeData(areas?: readonly ProbeArea[] | null) {
    this._dataAry = areas ?? [];
  }

  clear() {
    this.setLightProbeData();
  }

  /** Nine coefficients. They are written into `target`; without one, the next query writes over them. */
  getData(pos: Xyz, target = this._answer): readonly Vector3D[] {
    for (let i = 0; i < this._dataAry.length; i++) {
      const area = this._dataAry[i]!;
      if (!this.testPoint(area, pos)) continue;
      const { postion: origin } = area;
      this._point.setTo(pos.x - origin.x, pos.y - origin.y, pos.z - origin.z);
      return this.getResultData(area, this._point, target);
    }
    return this._defaultVec;
  }

  /** The far faces don't belong to an area, so that every cell has all its corners. */
  testPoint({ postion: origin, cubeVec: count, betweenNum: spacing }: ProbeArea, pos: Xyz) {
    const x = (pos.x - origin.x) / spacing;
    const y = (pos.y - origin.y) / spacing;
    const z = (pos.z - origin.z) / spacing;
    return x >= 0 && x < count.x - 1 && y >= 0 && y < count.y - 1 && z >= 0 && z < count.z - 1;
  }

  /** A probe counts by one over the square of its distance. The point is measured from the area's origin. */
  private getResultData(area: ProbeArea, point: Xyz, target: Vector3D[]) {
    const weights = this._weights;
    let sum = 0;
    for (let corner = 0; corner < 8; corner++) {
      const { x, y, z } = cornerOf(area, point, corner);
      const square = (x - point.x) ** 2 + (y - point.y) ** 2 + (z - point.z) ** 2;
      sum += weights[corner] = 1 / Math.max(square, ON_PROBE);
    }
    for (let k = 0; k < target.length; k++) target[k]!.setTo(0, 0, 0);
    for (let corner = 0; corner < 8; corner++) {
      const { resultSHVec } = cornerOf(area, point, corner);
      const share = weights[corner]! / sum;
      for (let k = 0; k < target.length; k++) {
        const from = resultSHVec[k]!;
        const to = target[k]!;
        to.x += from.x * share;
        to.y += from.y * share;
        to.z += from.z * share;
      }
    }
    return target;
  }
}

/** Of the cell around a point; the bits of `corner` step along x, z and y. */
function cornerOf({ posItem, betweenNum }: ProbeArea, point: Xyz, corner: number): Probe {
  const x = Math.trunc(point.x / betweenNum) + (corner & 1);
  const z = Math.trunc(point.z / betweenNum) + ((corner >> 1) & 1);
  return posItem[x]![z]![Math.trunc(point.y / betweenNum) + (corner >> 2)]!;
}
