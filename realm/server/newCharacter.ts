/*
 * Builds the record of a character that has just been made: its whole state is one login message
 * with the starting goods, place and first task, turned into JSON for the store. Nothing is saved
 * or checked here; the caller brings a new id and a valid choice.
 */
import { create, toJson } from '@bufbuild/protobuf';
import { ResultTypeEnum, SpriteSexEnum } from '#proto/base';
import { SC2_PlayerLoginSchema } from '#proto/login';
import { PropertyType } from '#proto/property';
import { TaskStatusEnum } from '#proto/task';
import { userTables } from '../../src/modules/user/tables';
import { maps } from '../content/maps';
import { tileOf } from './scene/places';
import type { Character } from './Store';
import { rowsOf } from './tables';

/** The other properties follow from level and gear. */
const properties = { [PropertyType.attackSpeed]: 1 };

interface Choice {
  account: string;
  serverId: string;
  name: string;
  vocation: number;
  /** 1 male, 2 female. */
  gender: number;
}

export function newCharacter(id: string, { account, serverId, name, vocation, gender }: Choice): Character {
  const [map] = maps;
  // The task with the lowest sortID; with an empty table the id stays undefined.
  const [firstTask] = Object.values(rowsOf(userTables.taskVos)).sort((a, b) => a.sortID - b.sortID);
  const state = create(SC2_PlayerLoginSchema, {
    result: ResultTypeEnum.SUCCESS,
    gold: 500,
    bindMoney: 12_000,
    packIndex: 60,
    storeIndex: 60,
    playerData: {
      vocation,
      sex: gender === 2 ? SpriteSexEnum.female : SpriteSexEnum.male,
      serverId,
      commonData: {
        id,
        name,
        lv: 1,
        mapId: map.id,
        point: tileOf(map.spawn),
        propertyInfo: Object.entries(properties).map(([type, value]) => ({ type: Number(type), value })),
      },
    },
    taskData: { id: firstTask?.id, status: TaskStatusEnum.ACCEPTED },
    platformData: {},
  });
  // The state is kept as plain JSON data, not as a message, so whoever reads it must not expect
  // fields that were never set.
  return { id, account, serverId, name, state: toJson(SC2_PlayerLoginSchema, state), kept: {} };
}
