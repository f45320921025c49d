/** What a map holds besides its tables: "res/scene/trigger/<map id>.json". Every value in it is a text. */
export interface TriggerFile {
  entitys?: StaticObject[];
  /** By the number of a client trigger area. */
  area?: Record<string, TriggerArea | undefined>;
}

/** A thing, a passer-by or an effect that stands on the map. */
export interface StaticObject {
  id: string;
  name?: string;
  /** Map pixels. */
  x: string;
  y: string;
  /** A model, or an effect. */
  resID: string;
  /** Degrees. */
  angle: string;
  scale?: string;
  motion?: string;
  /** "0" for one that can't be attacked. */
  attack?: string;
  deathSkill?: string;
}

export interface TriggerArea {
  enter?: TriggerCommand[];
  exit?: TriggerCommand[];
}

export interface TriggerCommand {
  type: 'MOTION' | 'EFFECT' | 'SOUND' | 'ALPHA' | 'LOG';
  data: string;
  /** The entity that it acts on. */
  target?: string;
}
