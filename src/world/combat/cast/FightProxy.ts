import type { MessageInitShape } from '@bufbuild/protobuf';
import {
  CS351_UseSkillSchema,
  CS368_YinchangSchema,
  SC351_UseSkillSchema,
  type SC352_StopUseSkill,
  SC352_StopUseSkillSchema,
  SC357_ReliveSchema,
  type SC368_Yinchang,
  SC368_YinchangSchema,
  type SC369_CearCD,
  SC369_CearCDSchema,
} from '#proto/skill';
import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { CDManager } from '../../../core/helpers/CDManager';
import { GameMathUtils } from '../../../core/helpers/GameMathUtils';
import type { Place } from '../../../core/helpers/tiles';
import { MessageManager } from '../../../core/MessageManager';
import { Single, single } from '../../../core/single';
import { Trace } from '../../../core/Trace';
import { ClientSocket } from '../../../net/ClientSocket';
import { ComponentConst } from '../../entity/ComponentConst';
import type { GameEntity } from '../../entity/GameEntity';
import { MapModel } from '../../map/MapModel';
import { relive } from '../results/relive';
import { READY } from '../skills/SkillManager';
import { PREFIX_LENGTH } from '../skills/SkillVO';
import { mannerOf } from '../targets/leftToHand';
import { MarkedGround } from '../targets/MarkedGround';
import { SelectSpriteMouseManager } from '../targets/SelectSpriteMouseManager';
import { breakObject, isBreakable } from './breakObject';
import { CastRequests } from './CastRequests';
import { BattleCommandKeys, CommandManager } from './CommandManager';

export const LOG = 'SC-CS:SKILL';
/** Skills that are only shown. */
const CLIENT_ONLY = ['170001', '170002', '170003', '170004', '170006', '170007', '170008'];

/** A cast as the server is told of it. Points are map pixels. */
export interface CastRequest {
  readonly skillId: string;
  /** What it is aimed at, and where its area lies. */
  readonly tp: Place;
  readonly doPoint: Place;
  /** Things that break are taken out of this very list. */
  readonly targets: GameEntity[];
  readonly realId: string;
  /** The player's pet casts it, not he himself. */
  readonly isPet?: boolean;
  readonly animIndex?: number;
}

const whole = ({ x, y }: Place): Place => ({ x: Math.round(x), y: Math.round(y) });
const isSame = (a: Place, b: Place) => a.x === b.x && a.y === b.y;

/** The messages of a fight. */
export class FightProxy extends Single {
  static get instance(): FightProxy {
    return single(FightProxy);
  }

  constructor() {
    super();
    ClientSocket.listen(SC351_UseSkillSchema, this, (result) =>
      CommandManager.call(BattleCommandKeys.SKILL_RESULT_351, result),
    );
    ClientSocket.listen(SC352_StopUseSkillSchema, this, this.onStopSkill);
    ClientSocket.listen(SC357_ReliveSchema, this, relive);
    ClientSocket.listen(SC368_YinchangSchema, this, this.onChant);
    ClientSocket.listen(SC369_CearCDSchema, this, this.onClearCD);
  }

  /** False for a cast that is not sent: it has no target that the server knows. */
  send351({ skillId, tp, doPoint, targets, realId, isPet, animIndex = 0 }: CastRequest): boolean {
    const { entityMgr, autoPlay } = Global.model;
    const player = entityMgr.getMainChar()?.dataInfo;
    const user = isPet ? entityMgr.getMainPet() : entityMgr.getMainChar();
    if (!player || !user) return false;
    for (let i = targets.length - 1; i >= 0; i--) {
      if (isBreakable(targets[i])) breakObject(targets.splice(i, 1)[0]);
    }
    // Another may have been pressed while this one was chanted.
    if (autoPlay.attackSkillId === skillId) autoPlay.attackSkillId = '';

    const targetId = targets.map(({ key }) => key).filter(Boolean);
    // Whom he looks at is not whom his pet bites, nor is whoever else stands in its reach.
    const chosen = isPet
      ? user.getComponent(ComponentConst.BEAUTY_SKILL)?.attackTarget
      : SelectSpriteMouseManager.instance.selectEntity;
    if (!targetId.length) {
      Trace.log('目标id为空', ' 目标为无效目标 ');
      return false;
    }
    if (CLIENT_ONLY.includes(skillId.slice(0, PREFIX_LENGTH))) return true;
    if (!skillId) Trace.log('无技能id使用技能发送协议');
    Trace.log(LOG, '>>>351使用技能>>>>>>');
    const place = user.getCurrent2DPoint();
    CastRequests.sent(isPet ? GameEnum.JOB_TYPE_PET : player.vocation);
    ClientSocket.send(CS351_UseSkillSchema, {
      skillId,
      mapId: MapModel.instance.mapID,
      attackSpeed: player.attackSpeed,
      id: user.key,
      targetId,
      currentPoint: whole(place),
      targetPoint: whole(doPoint),
      angle: directionOf(place, doPoint, tp),
      mousePoint: whole(tp),
      startPoint: whole(place),
      index: String(user.dataInfo?.bulletId ?? 0),
      realId,
      animIndex,
      chooseTargetId: chosen?.key,
    });
    return true;
  }

  send368(chant: MessageInitShape<typeof CS368_YinchangSchema>) {
    Trace.log(LOG, '>>>368吟唱 >>>>>>');
    ClientSocket.send(CS368_YinchangSchema, chant);
  }

  private onChant({ id, skillId, point, receiveId }: SC368_Yinchang) {
    const { entityMgr, scene } = Global.model;
    const caster = entityMgr.getEntity(id);
    if (!caster || caster.isMain || caster.dataInfo?.death) return;
    const targets = receiveId.flatMap((key) => entityMgr.getEntity(key) ?? []);
    const tp = point ?? caster.getCurrent2DPoint();
    caster.getComponent(ComponentConst.CRITTER_SKILL, true).enterChant(skillId, tp, targets);
    const kind = scene.monsterTemps[caster.dataInfo?.templateId ?? ''];
    // From any other's blow nobody is spared who has run: he would do nothing else.
    if (kind && mannerOf(kind)) MarkedGround.instance.mark(caster, skillId, tp);
  }

  /** The chants of others go on, and the dead stay as they lie. */
  private onStopSkill({ id, skillId }: SC352_StopUseSkill) {
    const caster = Global.model.entityMgr.getEntity(id);
    const casts = caster?.getComponent(ComponentConst.CRITTER_SKILL);
    MarkedGround.instance.lift(id);
    if (caster?.isMain) caster.getComponent(ComponentConst.SKILL)?.breakChant(skillId);
    else if (skillId && casts?.skillControl) casts.breakSkill();
  }

  private onClearCD({ skillId }: SC369_CearCD) {
    Trace.log(LOG, `>>>369收到技能CD清除>>>>>>${JSON.stringify({ skillId })}`);
    if (!Global.model.entityMgr.getMainChar()) return;
    const prefix = skillId.slice(0, PREFIX_LENGTH);
    CDManager.setCD(skillId, READY);
    CDManager.setCD(prefix, READY);
    MessageManager.event(EventEnum.SKILL_CD_UPDATE, prefix);
  }
}

/** Degrees: 0 to the right, 90 up. A cast at the caster's own feet goes towards the pointer. */
function directionOf(caster: Place, doPoint: Place, tp: Place): number {
  if (!isSame(doPoint, tp)) return GameMathUtils.getAngelByPoins(doPoint, tp);
  return GameMathUtils.getAngelByPoins(caster, isSame(caster, tp) ? Global.model.world.getMousePoint() : tp);
}
