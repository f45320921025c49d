import type { Row } from '../../../../src/core/tables/record';
import type { sharedTables } from '../../../../src/core/tables/TabBaseModel';
import type { TriggerArea } from '../../../../src/world/map/TriggerFile';
import type { MapCfgClientVo } from '../../../../src/world/scene/MapCfgClientVo';
import type { MonsterResPawnVo, MonsterTempVo } from '../../../../src/world/scene/MonsterTempVo';
import type { NpcVo } from '../../../../src/world/scene/NpcVo';
import type { Shape, Spot } from '../ground/Field';

/** Kinds of ground, painted by the patches of the same names. */
export type CoverName =
  | 'meadow'
  | 'turf'
  | 'earth'
  | 'forest'
  | 'gravel'
  | 'sand'
  | 'moss'
  | 'paving'
  | 'cobbles'
  | 'cavefloor'
  | 'flagstones'
  | 'ash'
  | 'carpet';

/** What stands up where the ground jumps. */
export type FaceName = 'cliff' | 'wall' | 'bank' | 'cavewall';

/** Ground laid over what lies below it in the list. */
export interface Layer {
  cover: CoverName;
  /** Everywhere when absent. */
  shapes?: Shape[];
  /** Pixels over which it thins out, and by which its edge wanders. */
  soft?: number;
  rough?: number;
  /** Comes in patches of about this size that take this share of its shape. */
  patches?: { size: number; share: number };
}

/** Ground that lies higher or lower than what is around it. Heights are screen pixels. */
export interface Rise {
  shapes: Shape[];
  z: number;
  /** Pixels on the plan from foot to top: below about 40 nobody can walk there. */
  edge: number;
  rough?: number;
  face?: FaceName;
}

/** A slope or flight of steps between two heights. */
export interface Ramp {
  from: readonly [x: number, y: number, z: number];
  to: readonly [x: number, y: number, z: number];
  width: number;
  steps?: boolean;
}

export interface Water {
  shapes: Shape[];
  /** Height of its surface. */
  z: number;
  deep: number;
  /** Pixels from the shore to full depth. */
  bank: number;
  rough?: number;
  /** Land left in it. */
  islands?: Shape[];
  /** Where it is shallow enough to wade. */
  fords?: Shape[];
  kind?: 'river' | 'canal' | 'dark';
}

export interface Thing {
  kind: string;
  /** Where its origin stands on the plan. */
  x: number;
  y: number;
  variant?: number;
  /** Degrees, counter-clockwise from above. */
  yaw?: number;
  /** Height above the ground below it. */
  z?: number;
}

/** Things strewn by chance, always the same way. */
export interface Scatter {
  kinds: readonly string[];
  shapes?: Shape[];
  /** Pixels between neighbours. */
  gap: number;
  /** Share of places taken. */
  share?: number;
  /** Grows in groups of about this size. */
  groups?: number;
  /** Only on ground with one of these covers. */
  on?: readonly CoverName[];
  /** Pixels to keep from steep ground. */
  away?: number;
  /** Range of looks to choose from, the last one excluded. */
  variants?: readonly [number, number];
  /** Only where the shore lies this far off: pixels into the water, negative on land. */
  shore?: readonly [number, number];
  /** Only at the foot or at the upper rim of cliffs. */
  cliff?: 'foot' | 'rim';
  /** Swims on water instead of standing on land. */
  afloat?: boolean;
}

/** Places of play are map pixels, as a player sees them. */
export interface Npc {
  id: number;
  name: string;
  /** What the person is there for (see tables/figures.ts), or the id of a model. */
  role: string;
  at: Spot;
  /** Facing in steps of 45 degrees, 0 to the right, 2 up the screen. */
  dir: number;
  /** Columns that differ from the usual. */
  row?: Row<typeof NpcVo>;
}

export interface Gate {
  id: number;
  at: Spot;
  /** Where one stands after coming through this gate from the other side. */
  arrival: Spot;
  targetMap: string;
  targetGate: number;
}

export interface MonsterGround {
  /** Of the monster's template, for good: players keep whom they have beaten. Grounds with the same id have the same monster. */
  id: string;
  /** One of tables/figures.ts, or the id of a model. */
  kind: string;
  name: string;
  level: number;
  count: number;
  at: Spot;
  radius: number;
  /** In a dungeon: they come with this wave, counted from 1. With 0 they come only when the realm calls them. */
  wave?: number;
  /** A later chapter leads to them: whoever has to fell them meets them at his own level, if that is lower. */
  isOfStory?: true;
  /** Columns that differ from the usual. */
  template?: Row<typeof MonsterTempVo>;
  respawn?: Row<typeof MonsterResPawnVo>;
}

/** A leap, one way. Ground that only leaps lead to becomes a walking region of its own. */
export interface Jump {
  from: Spot;
  /** Not within two tiles of where another one starts, or whoever lands jumps on. */
  to: Spot;
}

/** A model that stands on the map. Only the client knows of it. */
export interface MapObject {
  id: string;
  model: string;
  at: Spot;
  /** Degrees: 0 looks away from the eye, then clockwise. */
  angle?: number;
  scale?: number;
  /** Map pixels around it where nobody can stand. Without them it blocks nobody. */
  room?: number;
  /** Skills break it; its model has the action "die". */
  breaks?: boolean;
}

/** Ground where something happens to objects when the player comes or goes. */
export interface Trigger extends TriggerArea {
  shapes: Shape[];
}

/** What tables and the game server need to know of a map. */
export interface MapFacts {
  id: string;
  /** Names the map's files. */
  resource: string;
  name: string;
  /** Map pixels. */
  width: number;
  height: number;
  /** Where a new character, or one who has died, stands up. */
  spawn: Spot;
  gates: Gate[];
  npcs: Npc[];
  monsters: MonsterGround[];
  /** Where nobody may attack anybody. */
  safe: Shape[];
  jumps?: Jump[];
  triggers?: Trigger[];
  objects?: MapObject[];
  /** One of sounds/tunes/; when absent that of its ground, or "battle" in a dungeon. */
  music?: string;
  /** Columns that differ from the usual. */
  config?: Row<typeof MapCfgClientVo>;
  rules?: Row<(typeof sharedTables.tbMapPublicData)['type']>;
}

/** Places of lights, mist and beams lie on the plan. */
export interface Light {
  at: Spot;
  z: number;
  color: number;
  reach: number;
  power: number;
}

/** Spray, steam or fog that hangs over a place. */
export interface Mist {
  at: Spot;
  z: number;
  radius: number;
  color: number;
  /** 0 to 1. */
  thick: number;
}

/** Daylight that falls through a hole in a cave's roof. */
export interface Beam {
  at: Spot;
  radius: number;
  color: number;
  power: number;
}

export interface MapLayout extends MapFacts, Scenery {
  /** Ground that nobody may enter though it looks open, such as thick wood. */
  closed: Shape[];
}

/** All that a map's painting shows. */
export interface Scenery extends Pick<MapFacts, 'resource' | 'width' | 'height'> {
  seed: number;
  /**
   * Height above which there is only rock. Such rock hides no floor behind it: it is cut away there, so that one
   * sees into the halls. Nobody walks on it.
   */
  roof?: number;
  layers: Layer[];
  rises: Rise[];
  ramps: Ramp[];
  waters: Water[];
  things: Thing[];
  scatter: Scatter[];
  /** Places to keep free of sown things: x, y and radius. */
  clearings?: (readonly [number, number, number])[];
  /** Ways to keep in sight: no tree is sown whose crown would cover them, which would close them. */
  ways?: Shape[];
  lights: Light[];
  mists?: Mist[];
  beams?: Beam[];
}
