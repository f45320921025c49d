import { attributeMap, attributes } from '../../core/tables/derived';
import { i32, i8, str } from '../../core/tables/fieldTypes';
import { byKey, inOrder } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

export const SHENQI_SYSTEM = 23_150;

/** The artefact that pays for being online. */
export const FIRST_SHENQI = 1;

/** Red dots: online rewards are left today; one can be claimed; an artefact can be activated. */
export const shenqiDots = {
  waiting: 'Shenqi_waiting',
  reward: 'Shenqi_reward',
  activate: 'Shenqi_activate',
} as const;

/** An artefact. Their ids run from 1 without a gap. */
export class ShenqiBaseVo extends record(
  {
    id: i8,
    /** Conditions and their values. */
    activate: str,
    activate_param: str,
    shenqi_effect: str,
    /** A comma list that begins with a buff, whose power it adds. */
    shenqi_effect_param: str,
    attributeNames: str,
    attributeValues: str,
    /** The name of its pictures, and of its model or effect. */
    res_url: str,
    addition: str,
    shuoming: str,
    scale: str,
    /** "x,y" of its middle on the page. */
    pos: str,
    /** 0: an effect; anything else: a model. */
    type: i8,
  },
  {
    propertys: (row) => attributes(row.attributeNames, row.attributeValues),
    propertyObj: (row) => attributeMap(row.attributeNames, row.attributeValues),
  },
) {}

export const shenqiTables = { shenqiDic: byKey('shenqi_4', ShenqiBaseVo) };

/** What artefacts give for staying online. */
export class TbShenQiOnline extends record({
  /** How many rewards. */
  count: i32,
  /** Milliseconds until the next one. */
  time: i32,
  reward: str,
  reward_param: str,
  vip_reward: str,
  vip_reward_param: str,
  vip_cost: i8,
}) {}

export const shenqiTabBase = {
  tbShenQiOnlineList: inOrder('shenqi_online_1', TbShenQiOnline),
};
