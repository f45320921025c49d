import type { MonsterData, PlayerData } from '#proto/common';
import { Global } from '../../../core/Global';
import type { Place } from '../../../core/helpers/tiles';
import type { GameEntity } from '../../entity/GameEntity';
import { rankPlayers, EnmityManager as Used } from '../enmity/EnmityManager';

/** Points. */
const Rivalry = { hurtMe: 3000, selected: 2000, otherGuild: 1000 } as const;

/** `EnmityManager` with the lists of players that nobody asks. */
export class EnmityManager extends Used {
  get allPlayer(): PlayerData[] {
    return [...this._entries.values()].flatMap(({ data }) =>
      data.$typeName === 'msg.common.PlayerData' ? data : [],
    );
  }

  getEnmityDataById(id: string): PlayerData | MonsterData | undefined {
    return this._entries.get(id)?.data;
  }

  findTarget(job: number): PlayerData | MonsterData | undefined {
    this._job = job;
    return this.getMaxenmityID()?.data;
  }

  /** The players that may be attacked, the worst rival first. */
  getCompetitors(): GameEntity[] {
    const { scene, user } = Global.model;
    const { familyId } = user.data.commonData;
    return rankPlayers(
      ({ key, dataInfo }) =>
        (key === scene.hurtMeID ? Rivalry.hurtMe : 0) +
        (key === scene.selectId ? Rivalry.selected : 0) +
        (familyId && familyId === dataInfo?.commonData.familyId ? 0 : Rivalry.otherGuild),
    );
  }

  /** Whether a point lies in a sector. Degrees go clockwise from the right, and a sector ends at 0 and at 360. */
  umbellate(
    centre: Place,
    point: Place,
    sector: { angle: number; opening: number; radius: number },
  ): boolean {
    const [dx, dy] = [point.x - centre.x, point.y - centre.y];
    const direction = ((Math.atan2(dy, dx) * 180) / Math.PI + 360) % 360;
    return Math.hypot(dx, dy) <= sector.radius && Math.abs(direction - sector.angle) <= sector.opening / 2;
  }
}
