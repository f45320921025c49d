/*
 * Places the particles of a cloud on the points of a path and sends them off along its directions,
 * its tangents or at random. The constructor first makes sure that the path has a point for each
 * particle. Birth place and direction are then looked up by the particle's index.
 */
import type { ItemCommon } from '../../files/effectCommon';
import { PathDirection, type LocusBallHead } from '../../files/effectKinds';
import { Vector3D } from '../../math/Vector3D';
import { ParticleBallData } from './ball';
import { signed } from './ballBirths';

/** A cloud whose particles are born one after the other along a path. It is drawn like any cloud. */
export class ParticleLocusballData extends ParticleBallData {
  constructor(
    private _path: LocusBallHead,
    common: ItemCommon,
  ) {
    // `_path` is set only once this call returns, so the base constructor must not ask for a birth
    // place or direction.
    super(_path.ball, common);
    const random = _path.tangentSpeed === PathDirection.RANDOM;
    // Random directions read no array, so only the places limit them. Otherwise 30 place numbers
    // with 27 direction numbers make 9 points.
    const points = Math.min(_path.posAry.length, random ? Infinity : this.directions.length) / 3;
    if (points < this.count) throw new RangeError(`a path of ${points} points for ${this.count} particles`);
  }

  private get directions() {
    const { tangentSpeed, angleAry, tangentAry } = this._path;
    return tangentSpeed === PathDirection.AUTHORED ? angleAry : tangentAry;
  }

  protected override birthPlace(index: number) {
    const place = vectorAt(this._path.posAry, index);
    const { isRandom, round } = this.head;
    const spread = (radius: number) => Math.random() * radius * round.w;
    if (isRandom) place.addByNum(spread(round.x), spread(round.y), spread(round.z));
    return place;
  }

  protected override direction(index: number) {
    const { tangentSpeed } = this._path;
    if (tangentSpeed === PathDirection.RANDOM) return new Vector3D(signed(), signed(), signed());
    const direction = vectorAt(this.directions, index);
    // Only the sign of `tangentSpeed` counts here. The vector is a fresh one, so the path's own
    // numbers stay as they are.
    if (tangentSpeed < 0) direction.scaleBy(-1);
    return direction;
  }
}

const vectorAt = (values: readonly number[], i: number) => new Vector3D(...values.slice(i * 3, i * 3 + 3));
