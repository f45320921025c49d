/*
 * Makes up a target for each of the three large health bars, so that their windows can be shown
 * without a realm. Each `params` call builds the message data of a player or a monster, and select
 * wraps it in an entity and puts that in as the current selection. The buff and monster tables
 * have to be in Global.model by then, as an id is looked up in them at the call.
 */
import { create } from '@bufbuild/protobuf';
import { MonsterDataSchema, PlayerDataSchema } from '#proto/common';
import { PropertyType } from '#proto/property';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { BuffVo } from '../../world/combat/buff/BuffVo';
import { ComponentConst } from '../../world/entity/ComponentConst';
import { SceneMonsterData } from '../../world/entity/data/SceneMonsterData';
import { ScenePlayerData } from '../../world/entity/data/ScenePlayerData';
import { EntityType } from '../../world/entity/EntityType';
import { GameEntity } from '../../world/entity/GameEntity';
import { barOf } from './barOf';
import { PLAYER_BLOOD } from './terms';

const properties = { [PropertyType.maxHp]: 12_000, [PropertyType.nowHp]: 5000 };
/**
 * Object.entries gives the keys as strings, so each type is turned back into a number for the
 * message.
 */
const propertyInfo = Object.entries(properties).map(([type, value]) => ({ type: Number(type), value }));

/** One that can't be hurt: no monster of this realm is like it. */
class Unhurt extends SceneMonsterData {
  override get xml() {
    // The new object inherits every field of the table row and lays only bigBloodType over it, so
    // the row itself stays as it is. With 1 there, barOf picks the bar of the invincible.
    return Object.create(super.xml!, { bigBloodType: { value: 1 } });
  }
}

/** He has selected somebody, who stands on no map. */
function select(entityType: number, data: SceneMonsterData | ScenePlayerData) {
  const { buffConfig, entityMgr, selection } = Global.model;
  const [id] = Object.keys(buffConfig.parseConfig());
  const buff = new BuffVo({ id } as never, buffConfig.getResByID(id)!);
  buff.count = 3;
  const buffs = { getOtherShowBuffs: () => [buff] };
  // Properties defined on the instance hide those of the class. The buff component is the only one
  // it answers for; any other kind gives undefined.
  const entity = Object.defineProperties(new GameEntity('sample', entityMgr), {
    dataInfo: { value: data },
    getComponent: { value: (kind: number) => (kind === ComponentConst.BUFF ? buffs : undefined) },
  });
  entity.entityType = entityType;
  // The bracket form gets past TypeScript's check on private members.
  selection['_selected'] = entity;
}

function selectMonster(type: typeof SceneMonsterData) {
  // Asks barOf itself, on a bare object with just the fields that it reads, so the sample follows
  // the same rule as the game. The probe is a plain SceneMonsterData even when the sample is of
  // Unhurt, so both boss windows show the same monster.
  const isBoss = (templateId: string) => {
    const one = { entityType: EntityType.MONSTER, isBoss: true } as GameEntity;
    const dataInfo = new SceneMonsterData(create(MonsterDataSchema, { templateId }));
    return barOf(Object.assign(one, { dataInfo })) === UIEnum.BOSS_BLOOD;
  };
  const templateId = Object.keys(Global.model.scene.monsterTemps).find(isBoss);
  select(
    EntityType.MONSTER,
    new type(create(MonsterDataSchema, { templateId, commonData: { id: 'sample', lv: 60, propertyInfo } })),
  );
}

export const windowSamples: WindowSamples = {
  [PLAYER_BLOOD]: {
    withoutRealm: true,
    params: () =>
      select(
        EntityType.PLAYER,
        new ScenePlayerData(
          create(PlayerDataSchema, {
            commonData: {
              id: 'sample',
              name: '风清扬',
              lv: 76,
              propertyInfo,
              familyId: 'f',
              familyName: '华山剑宗',
            },
            sex: 1,
            vocation: 2,
          }),
        ),
      ),
  },
  [UIEnum.BOSS_BLOOD]: { withoutRealm: true, params: () => selectMonster(SceneMonsterData) },
  [UIEnum.INVINCIBLE_BOSS_BLOOD]: { withoutRealm: true, params: () => selectMonster(Unhurt) },
};
