import { PropertyType } from '#proto/property';
import { initialSkills } from '../../../src/core/tables/SkillLvVo';
import { directionOf } from '../../../src/world/combat/targets/HitArea';
import { propertyOf } from '../amounts';
import { reachOf } from '../combat/casts';
import type { Fighter } from '../combat/Fighter';
import { escapeFrom, markOf } from '../combat/marks';
import type { Monster } from '../combat/Monster';
import { fighterOf, PREFIX_LENGTH } from '../combat/PlayerFighter';
import { withHealth } from '../combat/ResidentFighter';
import { Skill } from '../combat/Skill';
import { strike } from '../combat/strike';
import type { Player } from '../Player';
import { groundDistance, tileAt, towards } from '../scene/places';
import { Sprite } from '../scene/Sprite';
import { rowsOf } from '../tables';

/** By which a pause is shorter or longer than usual. */
const WHIM = 0.25;
/** Of his reach, how near he goes. */
const CLOSING = 0.8;
/** Of what the boss has left, that a blow takes at most: the one that fells it is a player's, and until then they all go on. */
export const MOST = 0.1;

/**
 * One of the realm's own people who has come to fight a boss that is for many. Nobody attacks him. He strikes as a
 * player does, however well that one is armed: how often, makes them rivals.
 */
export class Volunteer extends Sprite implements Fighter {
  readonly sprite = this;
  readonly cooldowns = new Map<string, number>();
  readonly isDead = false;
  readonly maxHp = 1;
  hp = 1;
  mp = 0;
  protected override readonly isBystander = true;
  private _pause: number;

  constructor(
    readonly resident: Player,
    private readonly _boss: Monster,
    readonly rival: Player,
    /** Milliseconds between two blows. */
    private readonly _pace: number,
    private readonly _landed: (lost: number) => void,
  ) {
    super();
    this._pause = this.pause();
    this.stand(this.besideBoss());
  }

  get id() {
    return this.resident.id;
  }

  get map() {
    return this._boss.map;
  }

  get speed() {
    return propertyOf(this.resident, PropertyType.moveSpeed);
  }

  skill(id: string) {
    return Skill.of(id);
  }

  statsAgainst(other: Fighter) {
    return fighterOf(this.rival).statsAgainst(other);
  }

  describe() {
    return withHealth(this.describePlayer(this.resident), this);
  }

  override advance(ms: number): boolean {
    super.advance(ms);
    const { _boss: boss, attack } = this;
    if (!attack || boss.isDead || this.path.length) return false;
    const mark = markOf(boss);
    const refuge = escapeFrom(mark, this, this.map);
    if (refuge) {
      this.path = this.map.ground.route(this.tile, refuge).slice(1);
      return this.path.length > 0;
    }
    if (groundDistance(this, boss) > reachOf(this, attack, boss)) {
      if (mark) return false;
      this.path = this.map.ground.route(this.tile, this.besideBoss()).slice(1);
      return this.path.length > 0;
    }
    if ((this._pause -= ms) > 0) return false;
    this._pause = this.pause();
    this.hit(attack);
    return false;
  }

  private pause() {
    return this._pace * (1 + (Math.random() * 2 - 1) * WHIM);
  }

  private get attack(): Skill | undefined {
    const { skillid } = rowsOf(initialSkills)[`${this.resident.data.vocation}_1`];
    return Skill.of(skillid.slice(0, PREFIX_LENGTH));
  }

  private hit({ id, level }: Skill) {
    const { x, y } = this._boss;
    const shown = {
      currentPoint: this.tile,
      targetPoint: { x, y },
      angle: directionOf(x - this.x, y - this.y),
    };
    const [hit] = strike(this, [this._boss], { skillId: id, ratio: level.hurtRatio, shown });
    if (hit) this._landed(hit.lost);
  }

  private besideBoss() {
    const { _boss: boss, map, attack } = this;
    const distance = attack ? reachOf(this, attack, boss) * CLOSING : 0;
    const choose = () => {
      const angle = Math.random() * Math.PI * 2;
      const aside = { x: boss.x + Math.cos(angle) * distance, y: boss.y + Math.sin(angle) * distance };
      return tileAt(towards(boss, aside, distance));
    };
    return map.ground.openPlace(choose, (place) => map.hasRoom(place, this));
  }
}
