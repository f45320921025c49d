import { SpriteTypeEnum } from '#proto/base';
import { PropertyType } from '#proto/property';
import type { Place } from '../../../src/core/helpers/tiles';
import { MapConst } from '../../../src/world/map/MapConst';
import type { MonsterTempVo } from '../../../src/world/scene/MonsterTempVo';
import { sceneTables } from '../../../src/world/scene/tables';
import { propertyInfo } from '../amounts';
import { groundDistance, middleOf, tilesBetween } from '../scene/places';
import type { SceneMap } from '../scene/SceneMap';
import { Sprite, type SpriteInfo } from '../scene/Sprite';
import type { Traveller } from '../scene/Traveller';
import { rowsOf } from '../tables';
import { buffsOf, infosOf } from './carriedBuffs';
import { DamageLedger } from './DamageLedger';
import type { Fighter, Stats } from './Fighter';
import type { Hit } from './hooks';
import { Skill } from './Skill';
import { beforeTraps } from './Trap';

/** Milliseconds between two strolls. */
const REST = [2000, 9000] as const;
/** The ground is seen from above at an angle: up and down it is shorter. */
const FORESHORTEN = 0.7;
const BOSS = 3;
/** Of a template. */
export const isBossKind = (id: string) => rowsOf(sceneTables.monsterTemps)[id]?.quality === BOSS;
/** Map pixels over the ground that those who stroll leave others, and the share of it that still does for the next try. */
const AMPLE = 100;
const YIELDING = 0.95;
/** Map pixels over the ground within which a player stands in its body. */
const UNDERFOOT = 55;
/** Of its attack and defence, by which a blow may be weaker or stronger. */
const SPREAD = 0.15;

export const statsOf = ({ atk, def }: MonsterTempVo): Stats => ({
  minAttack: atk * (1 - SPREAD),
  maxAttack: atk * (1 + SPREAD),
  minDefense: def * (1 - SPREAD),
  maxDefense: def * (1 + SPREAD),
});

export const skillsOf = ({ skills }: MonsterTempVo) => skills.split(';').flatMap((id) => Skill.of(id) ?? []);

export interface MonsterOptions {
  /** Milliseconds after its death at which another takes its place; without, none does. */
  respawn?: number;
  /** Map pixels within which it attacks unprovoked; 0 for never. Without, its level and its map decide. */
  sight?: number;
  /** Map pixels beyond its own ground at which it gives up a chase. */
  leash?: number;
  /** Its camp. */
  group?: string;
  /** Map pixels over the ground that it leaves its foe. Without, its size decides. */
  room?: number;
  /** Of a kind with rules of its own. */
  kind?: typeof Monster;
}

/** A monster: it strolls about its own ground until `think` gives it something else to do. */
export class Monster extends Sprite implements Fighter {
  readonly sprite = this;
  readonly cooldowns = new Map<string, number>();
  readonly skills: Skill[];
  /** What each player has taken from it since it was last unhurt. */
  readonly ledger = new DamageLedger();
  maxHp: number;
  hp: number;
  mp = 0;
  chant: Fighter['chant'];
  /** Whom it fights. */
  foe: Fighter | undefined;
  /** When this fight has begun. */
  metAt: number | undefined;
  /** Of its health, what it doesn't recover any more. */
  scars = 0;
  /** It has given up, and heeds nobody until it is home. */
  isReturning = false;
  /** Until then it does nothing: it swings, or reels. */
  busyUntil = 0;
  /** It has stepped back from its foe since its last blow. */
  hasMadeRoom = false;
  /** Until then it doesn't look again whether it is in another's way. */
  contentUntil = 0;
  /** Map pixels beyond its reach from which it strikes, where others have taken all room before its foe. */
  overreach = 0;
  diedAt = 0;
  /** It runs out of the circles that its foe marks. */
  readonly stepsAside: boolean = false;
  private _rest = Math.random() * REST[1];

  constructor(
    readonly id: string,
    readonly template: MonsterTempVo,
    readonly map: SceneMap,
    /** The tile in the middle of its ground, and the map pixels that this reaches. */
    readonly home: { tile: Place; radius: number },
    readonly options: MonsterOptions = {},
  ) {
    super();
    this.hp = this.maxHp = Number(template.hp);
    this.skills = skillsOf(template);
    this.stand(this.somewhere());
  }

  get speed() {
    return this.template.movespeed;
  }

  get group() {
    return this.options.group;
  }

  get isBoss() {
    return this.template.quality === BOSS;
  }

  /** Whether one may take its place again, so many milliseconds after its death. */
  mayReturn(_sinceDeath: number): boolean {
    return true;
  }

  get isDead() {
    return this.hp <= 0;
  }

  get attackId() {
    return this.skills[0]?.id;
  }

  skill(id: string): Skill | undefined {
    return this.skills.find((skill) => skill.id === id);
  }

  /** It fights somebody. */
  meet(_foe: Fighter) {
    this.metAt ??= this.map.game.now();
  }

  /** It is home again, and no boss: the fight is over. */
  forget() {
    this.ledger.clear();
  }

  /** What it is to somebody: a boss for many is of each one's own level. */
  metBy(_foe: Pick<Fighter, 'player'>): MonsterTempVo {
    return this.template;
  }

  /** What a blow takes from it, by the measure of its health. */
  measure({ amount }: Hit): number {
    return amount;
  }

  statsAgainst(foe: Pick<Fighter, 'player'>): Stats {
    return statsOf(this.metBy(foe));
  }

  /** All others who take part in fights, with the place where each stands or is going. */
  *others(): Iterable<[one: Sprite, place: Place]> {
    for (const one of this.map.travellers) yield [one, one];
    for (const one of this.map.sprites.values()) {
      if (!(one instanceof Monster) || one === this || one.isDead) continue;
      const goal = one.path.at(-1);
      yield [one, goal ? middleOf(goal) : one];
    }
  }

  /** Whether a player stands so near that one hides the other. */
  private isRunInto(): boolean {
    for (const one of this.map.travellers) if (groundDistance(one, this) < UNDERFOOT) return true;
    return false;
  }

  override advance(ms: number): boolean {
    super.advance(ms);
    if (this.isDead || this.foe || this.path.length) return false;
    if ((this._rest -= ms) > 0 && !this.isRunInto()) return false;
    this._rest = REST[0] + Math.random() * (REST[1] - REST[0]);
    const goal = this.somewhere();
    if (!tilesBetween(goal, this.tile)) return false;
    if (!this.map.mayMove(this) || !this.map.ground.isWay([this.tile, goal])) return false;
    this.path = beforeTraps(this, [goal]);
    return this.path.length > 0;
  }

  describe(viewer?: Traveller): SpriteInfo {
    const { id, name, lv } = this.metBy(viewer ?? {});
    return {
      type: SpriteTypeEnum.MONSTER,
      monsterData: {
        templateId: id,
        direction: Math.floor(Math.random() * 8),
        commonData: {
          ...this.place,
          id: this.id,
          mapId: this.map.facts.id,
          name,
          lv,
          death: this.isDead,
          group: this.group,
          buffs: infosOf(buffsOf(this), this.map.game.now()),
          propertyInfo: propertyInfo({
            [PropertyType.nowHp]: this.hp,
            [PropertyType.maxHp]: this.maxHp,
            [PropertyType.moveSpeed]: this.speed,
          }),
        },
      },
    };
  }

  /**
   * A tile of its own ground, and none behind a fence or a house: a fight there would lead far round them. Where it
   * gets crowded, less and less room will do, and the roomiest place found is taken.
   */
  somewhere(): Place {
    const { tile, radius } = this.home;
    const { ground } = this.map;
    const middle = ground.nearest(tile);
    const others = Array.from(this.others(), ([, place]) => place);
    let room = AMPLE;
    const choose = () => {
      const angle = Math.random() * Math.PI * 2;
      const distance = (Math.sqrt(Math.random()) * radius) / MapConst.TILE_SIZE;
      return ground.furthest(middle, {
        x: Math.round(tile.x + Math.cos(angle) * distance),
        y: Math.round(tile.y + Math.sin(angle) * distance * FORESHORTEN),
      });
    };
    let best: Place | undefined;
    let widest = -1;
    const place = ground.openPlace(choose, (one) => {
      const gap = others.reduce(
        (least, other) => Math.min(least, groundDistance(other, middleOf(one))),
        AMPLE,
      );
      if (gap > widest) [best, widest] = [one, gap];
      return gap >= (room *= YIELDING);
    });
    return best ?? place;
  }
}
