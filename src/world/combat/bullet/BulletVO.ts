import { readThrough } from '../readThrough';
import { BulletConfigManager, type BulletPropertyProxy } from './BulletConfigManager';
import { bulletDisplayColumn, type BulletDisplayPar } from './BulletDisplayPar';
import type { TbBullet } from './TbBullet';

const NO_DISPLAY = bulletDisplayColumn.read('');

class BulletSources {
  readonly row: TbBullet;
  readonly lists: BulletPropertyProxy;
  readonly display: BulletDisplayPar;

  /** Throws for a bullet that the table lacks. */
  constructor(readonly id: string) {
    const lists = BulletConfigManager.getBulletPropertyProxy(id);
    if (!lists) throw new Error(`配置表中不存在:${id}的子弹！`);
    this.lists = lists;
    this.row = lists.row;
    this.display = lists.clientPar ?? NO_DISPLAY;
  }
}

const WithRow = readThrough(BulletSources, 'row', [
  'hitMagicId',
  'finishMagicId',
  'hitMaxCount',
  'speed',
  'doOnFinish',
]);
const WithLists = readThrough(WithRow, 'lists', [
  'hitMagicPar',
  'finishMagicPar',
  'hitCritterTypes',
  'doSkillId',
]);
const BulletFields = readThrough(WithLists, 'display', [
  'effects',
  'typeId',
  'midllePointY',
  'bottomPointY',
  'hitEffectTop',
  'hitEffect',
  'finishEffectTop',
  'finishEffect',
  'effectOffset',
  'isReverse',
  'isOnlyToTp',
  'footEffect',
  'startFlashTime',
  'flashInterval',
  'hitMaxFinish',
]);

/** What one bullet is: its kind, and how far it flies. */
export class BulletVO extends BulletFields {
  /** How far it flies, in map pixels: as its kind does, until it is told otherwise. */
  distance = this.row.distance;

  /** With the distance of its kind. */
  clone(): BulletVO {
    return new BulletVO(this.id);
  }
}
