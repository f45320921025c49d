import { i32, i8, list, names, percentText, str, u16, u32 } from '../../core/tables/fieldTypes';
import { record } from '../../core/tables/record';

/** A kind of monster. */
export class MonsterTempVo extends record({
  id: str,
  name: str,
  /** Model. */
  res: str,
  lv: u32,
  /** 3: a boss. */
  quality: u16,
  /** Layers of its health bar. */
  hpPbCount: u16,
  mainType: u16,
  subType: u16,
  hp: str,
  atk: u32,
  def: u32,
  magicdef: u32,
  accuracy: u32,
  damred: u32,
  inciseResisit: u32,
  buffKey: str,
  atkspeed: u16,
  movespeed: u16,
  skills: names('skill', str),
  /** As `bubbling` of an NPC. */
  bubblid: list(';'),
  monsterScale: percentText,
  showname: u32,
  /** Health bar of a selected boss: 1 for one that can't be hurt, 2 for the others; 0 for none. */
  bigBloodType: u32,
  /** A tag behind its name, and the colour of the name. */
  monstertag: list(';'),
  buffVisible: list(';'),
  title: str,
  /** The teleport that leads to it. */
  montransfer_npc: names('transfer', str),
  deathType: str,
  /** Milliseconds; 0 for 2000. */
  corpseLastTime: i32,
  bossHead: str,
}) {}

/** A place where monsters appear. */
export class MonsterResPawnVo extends record({
  id: str,
  mapid: names('map', str),
  /** Tile. */
  pos: list(','),
  Deposit: str,
  orientation: str,
  /** Its `MonsterTempVo`. */
  monstermodelid: names('monster', str),
  hp: str,
  mp: str,
  aiid: str,
  camp: str,
  notice: str,
  initmove: str,
  revivecount: str,
  type: str,
  revivetime: str,
  isrelation: str,
  showLittleMap: i8,
  param: str,
  relationnpc: str,
  reviveevent: str,
  monsterrevive: str,
  deathtype: str,
  dropcheck: str,
  dropcheckparam: str,
  jumpendpos: str,
  useparam: str,
  monsternameid: str,
  monstername: str,
  monstermapid: names('map', str),
  usemonstername: str,
  monstertype: str,
  hollow: str,
  bosstype: str,
  refreshaction: str,
  delaytime: str,
  kong1: str,
  bosseffect: list(';'),
}) {}
