import { Scene_data } from '../base/Scene_data';
import { Display3dMovie } from '../display/Display3dMovie';
import type { CombineParticle } from '../effect/CombineParticle';
import { Vector3D } from '../math/Vector3D';
import { getRoleUrl, getSkillUrl } from '../res/UnitFunction';
import { SkillType } from '../spare/files/SkillFile';
import type { Skill } from '../spare/skill/Skill';
import { makeEffect, takeAway } from '../spare/skill/SkillKey';
import { SkillMulTrajectory } from '../spare/skill/SkillMulTrajectory';
import type { StageOverride2dSkillManager } from '../spare/skill/StageOverride2dSkillManager';
import { clock } from './clock';

/** The built skills, as file and name. One that is `placed` is given places; one that is `helped`, more casters. */
export const skillScenes = [
  { title: 'flight at a moving target', file: 'jichu_1', name: 'skill_01' },
  { title: 'flight from three casters', file: 'jichu_1', name: 'skill_02', helped: true },
  { title: 'flight to a point', file: 'jichu_2', name: 'skill_01' },
  { title: 'key at a socket', file: 'jichu_3', name: 'skill_01' },
  { title: 'key at an offset, shake and sound', file: 'jichu_3', name: 'skill_02' },
  { title: 'keys at given places', file: 'jichu_3', name: 'skill_03', placed: true },
];

export const SKILL_CELL = { width: 640, height: 420 };

/** The target walks up and down: pixels, and milliseconds for a round. */
const WALK = { reach: 110, time: 5000 };

/** A character who plays one skill at another, in a cell of the page. */
export class SkillShow {
  /** How often it was played, and how often it told of a hit and of its end. */
  readonly counts = { played: 0, hit: 0, completed: 0 };
  /** The page's time at which the last run ended; absent while one is under way. */
  endedAt: number | null = clock.now;
  private _skill: Skill | null = null;
  private _casters: Display3dMovie[];
  private _target: Display3dMovie;
  /** The engine shows a flight from several casters at one point only; these mark the others. */
  private _escorts: CombineParticle[] = [];

  /** The corner is the cell's top left, in pixels of the canvas. */
  constructor(
    readonly scene: (typeof skillScenes)[number],
    private _skills: StageOverride2dSkillManager,
    private _corner: { x: number; y: number },
  ) {
    const others = scene.helped ? [this.stand('ds_nv_0', 220, 190), this.stand('ds_nan_0', 60, 390)] : [];
    this._casters = [this.stand('fss_nan_0', 130, 290), ...others];
    this._target = this.stand('shanzeitou', 510, 290);
    this._target.play('walk');
    _skills.preLoadSkill(getSkillUrl(scene.file));
  }

  private stand(role: string, x: number, y: number) {
    const character = new Display3dMovie();
    character.setRoleUrl(getRoleUrl(role));
    character.play('stand');
    character.x = this._corner.x + x;
    character.z = -(this._corner.y + y) * Scene_data.SCALE_Z;
    character.rotationY = 90;
    this._skills.sceneManager.addMovieDisplay(character);
    return character;
  }

  play(needSound: boolean) {
    this.stop();
    const start = () => this._skill === skill && this.start(skill, needSound);
    const skill = this._skills.getSkill(getSkillUrl(this.scene.file), this.scene.name, start);
    this._skill = skill;
    this.endedAt = null;
    if (skill.keyAry) start();
  }

  private start(skill: Skill, needSound: boolean) {
    const { _casters: casters, _target: target, counts } = this;
    const caster = casters[0]!;
    const completed = () => {
      counts.completed++;
      this._skill = null;
      this.endedAt = clock.now;
    };
    const hit = () => counts.hit++;
    const { x, z } = target;
    const places = this.scene.placed ? [-220, -110, 0].map((off) => ({ x: x + off, y: 0, z })) : null;
    if (skill.skillVo?.types === SkillType.FixEffect) skill.configFixEffect(caster, completed, places);
    else if (skill.skillVo?.types === SkillType.TrajectoryDynamicPoint)
      skill.configTrajectory(caster, { x, y: 100, z }, completed, hit);
    else if (casters.length > 1) skill.configMulTrajectory(casters, caster, target, completed);
    else skill.configTrajectory(caster, target, completed, hit);
    skill.needSound = needSound;
    counts.played++;
    this._skills.playSkill(skill);
  }

  stop() {
    this._skill?.removeSkillForce();
    this._skill = null;
    this.endedAt = clock.now;
  }

  move() {
    const angle = (clock.now / WALK.time) * 2 * Math.PI;
    this._target.z = this._casters[0]!.z + Math.sin(angle) * WALK.reach;
    this._target.rotationY = Math.cos(angle) > 0 ? 0 : 180;
    const flight = this._skill?.trajectoryAry[0];
    if (!(flight instanceof SkillMulTrajectory)) return this.dropEscorts();
    const points = this._casters.map(() => new Vector3D());
    flight.getMulSocket(points);
    points.slice(1).forEach(({ x, y, z }, i) => {
      const escort = (this._escorts[i] ??= makeEffect(flight.data.url));
      Object.assign(escort, { x, y, z });
      this._skills.particleManager.addParticle(escort);
    });
  }

  private dropEscorts() {
    for (const escort of this._escorts.splice(0)) {
      takeAway(escort);
      escort.destory();
    }
  }

  destory() {
    this.stop();
    this.dropEscorts();
    for (const character of [...this._casters, this._target]) {
      this._skills.sceneManager.removeMovieDisplay(character);
      character.destory();
    }
  }
}
