import { attributes } from '../../core/tables/derived';
import { i32, i8, names, str } from '../../core/tables/fieldTypes';
import { inOrder, byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { TbValue, TbPlace } from '../../core/tables/simpleRecords';

/** One level of a branch of a role skill. */
export class TbRoleSkill extends record(
  {
    skillID: names('skill', str),
    type: i8,
    level: i8,
    upCost: str,
    /** Fills the description of the skill. */
    param: str,
  },
  {
    upCostArr: (row) => row.upCost.split(','),
  },
) {}

export class TbRoleSkillDescribe extends record({ skillID: names('skill', str), type: i8, describe: str }) {}

/** A book of a secret skill. */
export class TbSecretItem extends record(
  {
    id: str,
    type: i8,
    /** 1: the middle box, 2: the senior box. */
    grade: i8,
    attributeMagic: str,
    attributeParam: str,
    /** Combat power beyond that of its attributes. */
    fight: i32,
  },
  {
    propertys: (row) => attributes(row.attributeMagic, row.attributeParam),
  },
) {}

export const skillTables = {
  tbRoleSkillList: inOrder('skill_roleSkill_1', TbRoleSkill),
  tbRoleSkillDescribeList: inOrder('skill_roleSkill_2', TbRoleSkillDescribe),
  tbRoleSkillSetData: byKey('skill_roleSkill_3', TbValue),
  tbSecretItemData: byKey('skill_secret_1', TbSecretItem),
  tbSecretPosData: byKey('skill_secret_2', TbPlace),
  tbSecretConfigData: byKey('skill_secret_3', TbValue),
};
