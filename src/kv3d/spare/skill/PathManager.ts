import { SkillMulPath } from './SkillMulPath';
import { SkillPath, type Flyer } from './SkillPath';
import { SkillCosPath, SkillSinPath } from './SkillSinPath';

export const PathKind = { STRAIGHT: 0, SIN: 1, COS: 2, MUL: 3 } as const;

type PathClass = new (key: Flyer) => SkillPath;

/** The classes of paths by their kind. */
export const PathManager = {
  dic: new Map<number, PathClass>(),

  /** It replaces the one that was there. */
  reg(kind: number, path: PathClass) {
    this.dic.set(kind, path);
  },

  getNewPath(kind: number, key: Flyer) {
    const Path = this.dic.get(kind);
    if (!Path) throw new Error(`There is no path of the kind ${kind}`);
    return new Path(key);
  },

  init() {
    this.reg(PathKind.STRAIGHT, SkillPath);
    this.reg(PathKind.SIN, SkillSinPath);
    this.reg(PathKind.COS, SkillCosPath);
    this.reg(PathKind.MUL, SkillMulPath);
  },
};

// Here, so that only who plays skills loads the paths.
PathManager.init();
