import { distance, mixVec, type Vec } from './vec';

export interface Bone {
  name: string;
  parent: string | null;
  /** Where it turns, in the bind pose. */
  head: Vec;
  /** Where it ends; only for sharing out the skin. */
  tail: Vec;
  /** How thick the body is about it, where that is much; only for sharing out the skin, too. */
  girth?: number;
}

/** A place that carries something: it follows a bone. Angles in degrees about the fixed axes x, y, z. */
export interface Socket {
  name: string;
  bone: string;
  /** From the bone's head. */
  offset: Vec;
  rotation?: Vec;
}

/** Bones in an order in which parents come first. None is turned in the bind pose. */
export class Skeleton {
  readonly index: ReadonlyMap<string, number>;
  readonly parents: number[];

  constructor(readonly bones: Bone[]) {
    this.index = new Map(bones.map((bone, i) => [bone.name, i]));
    this.parents = bones.map((bone) => (bone.parent === null ? -1 : this.indexOf(bone.parent)));
  }

  indexOf(name: string) {
    const index = this.index.get(name);
    if (index === undefined) throw new Error(`No bone ${name}`);
    return index;
  }

  head(name: string) {
    return this.bones[this.indexOf(name)]!.head;
  }

  /** Up to four bones that move a point, with shares that sum up to 1. */
  weigh(point: Vec, names: string[], sharpness = 4) {
    const shares = names.map((name) => {
      const index = this.indexOf(name);
      const { head, tail, girth = 0 } = this.bones[index]!;
      const away = Math.max(toSegment(point, head, tail) - girth, 0);
      return { index, share: 1 / (away + 0.5) ** sharpness };
    });
    shares.sort((a, b) => b.share - a.share);
    const kept = shares.slice(0, 4);
    const sum = kept.reduce((total, { share }) => total + share, 0);
    // One byte each: whole 255ths that miss nothing of the sum.
    let left = 255;
    const parts = kept.map(({ index, share }, i) => {
      const part = i ? Math.min(Math.round((share / sum) * 255), left) : 0;
      left -= part;
      return { index, part };
    });
    parts[0]!.part = left;
    return parts.filter(({ part }) => part > 0).map(({ index, part }) => ({ index, weight: part / 255 }));
  }
}

function toSegment(point: Vec, a: Vec, b: Vec) {
  const [dx, dy, dz] = [b[0] - a[0], b[1] - a[1], b[2] - a[2]];
  const size = dx * dx + dy * dy + dz * dz;
  const along = (point[0] - a[0]) * dx + (point[1] - a[1]) * dy + (point[2] - a[2]) * dz;
  return distance(point, mixVec(a, b, size ? Math.min(Math.max(along / size, 0), 1) : 0));
}
