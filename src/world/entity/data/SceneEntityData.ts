import { create } from '@bufbuild/protobuf';
import { type SpritePoint, SpritePointSchema } from '#proto/base';
import { type BuffInfo, type PlayerData, type SpriteCommonData, SpriteCommonDataSchema } from '#proto/common';
import { PropertyType } from '#proto/property';
import { parserProperty } from '../../../core/attributes/parserProperty';
import { SkillDataConst } from '../SkillDataConst';

/** What the server sends of an entity. */
export interface SpriteRecord {
  commonData?: SpriteCommonData;
  /** The properties by their number; made when the record is first wrapped. */
  base?: Record<number, number>;
}

/** Degrees between two directions where there are eight, counted clockwise from up. */
export const EIGHTH = 45;
const MOST_BULLETS = 10_000;

/** Accessors by name for properties of the server. */
const properties = {
  curHp: PropertyType.nowHp,
  maxHp: PropertyType.maxHp,
  curMp: PropertyType.nowMp,
  maxMp: PropertyType.maxMp,
  power: PropertyType.power,
  renderBodyId: PropertyType.avatorBodyId,
  renderweaponId: PropertyType.avatorWeaponId,
  cuttingMultiple: PropertyType.cuttingMultiple,
  petskillId: PropertyType.petSkillId,
  petskillId2: PropertyType.petSkillId2,
  elfOneKeyPickItem: PropertyType.elfOneKeyPickItem,
} as const;

class PropertyRecord {
  /** By the server's numbers. */
  base: Record<number, number> = {};
}
for (const [name, type] of Object.entries(properties)) {
  Object.defineProperty(PropertyRecord.prototype, name, {
    get(this: PropertyRecord) {
      return this.base[type];
    },
    set(this: PropertyRecord, value: number) {
      this.base[type] = value;
    },
  });
}
const Properties = PropertyRecord as new () => PropertyRecord & Record<keyof typeof properties, number>;

/**
 * What is known of an entity. It wraps the server's record and copies nothing: whoever else holds that record sees
 * every change.
 */
export class SceneEntityData<T extends SpriteRecord = SpriteRecord> extends Properties {
  data!: T;
  /** The number of its next missile. */
  bulletId = 0;

  constructor(data: T) {
    super();
    this.fillData(data);
  }

  fillData(data: T) {
    this.data = data;
    data.commonData ??= create(SpriteCommonDataSchema);
    this.base = data.base ??= parserProperty(data.commonData.propertyInfo);
  }

  get commonData(): SpriteCommonData {
    return this.data.commonData!;
  }

  /** The entity's key. */
  get id(): string {
    return this.commonData.id;
  }
  set id(value: string) {
    this.commonData.id = value;
  }
  get name(): string {
    return this.commonData.name;
  }
  set name(value: string) {
    this.commonData.name = value;
  }
  get lv(): number {
    return this.commonData.lv;
  }
  set lv(value: number) {
    this.commonData.lv = value;
  }
  get mapId(): string {
    return this.commonData.mapId;
  }
  set mapId(value: string) {
    this.commonData.mapId = value;
  }
  /** Its camp; empty or "0" for none. */
  get group(): string {
    return this.commonData.group;
  }
  set group(value: string) {
    this.commonData.group = value;
  }
  get death(): boolean {
    return this.commonData.death;
  }
  set death(value: boolean) {
    this.commonData.death = value;
  }
  get buffers(): BuffInfo[] {
    return this.commonData.buffs;
  }
  set buffers(value: BuffInfo[]) {
    this.commonData.buffs = value;
  }
  /** The walk that it is on, from where it stands. */
  get turningPoints(): SpritePoint[] {
    return this.commonData.turningPoints;
  }
  set turningPoints(value: SpritePoint[]) {
    this.commonData.turningPoints = value;
  }

  private get point(): SpritePoint {
    return (this.commonData.point ??= create(SpritePointSchema));
  }
  get tile_x(): number {
    return this.point.x;
  }
  set tile_x(value: number) {
    this.point.x = value;
  }
  get tile_y(): number {
    return this.point.y;
  }
  set tile_y(value: number) {
    this.point.y = value;
  }

  /** Map pixels per second. */
  get moveSpeed(): number {
    return this.base[PropertyType.moveSpeed];
  }
  set moveSpeed(value: number) {
    this.base[PropertyType.moveSpeed] = value;
  }
  get attackSpeed(): number {
    return this.base[PropertyType.attackSpeed];
  }
  /** Who picks up what drops: 0 the player, 1 his elf, 2 both. */
  get pickItem(): number {
    return this.base[PropertyType.pickItem];
  }
  set pickItem(value: number) {
    this.base[PropertyType.pickItem] = value;
  }
  /** Blows don't move it. */
  get bati(): number {
    return this.base[PropertyType.bati] || 0;
  }
  set bati(value: number) {
    this.base[PropertyType.bati] = value;
  }
  get canRelive(): number {
    return this.base[PropertyType.canRelive] || 1;
  }

  get hitOffsetX(): number {
    return SkillDataConst.Default_HitOffsetX;
  }
  get hitOffsetY(): number {
    return SkillDataConst.Default_HitOffsetY;
  }
  get hitOffsetAngle(): number {
    return SkillDataConst.Default_HitOffsetAngle;
  }

  // What only some kinds have.

  /** Degrees: where it looks when it appears. */
  get direction(): number {
    return 0;
  }
  get templateId(): string {
    return '';
  }
  get quality(): number {
    return 0;
  }
  get subType(): number {
    return 0;
  }
  get teamId(): string {
    return '';
  }
  get vocation(): number {
    return 0;
  }
  get sex(): number {
    return 0;
  }
  /** The server's record of a player. */
  get player(): PlayerData | undefined {
    return undefined;
  }

  /** Names the entity's missiles one after another. */
  getBulletId(): string {
    const id = `${this.id}_${this.bulletId}`;
    this.bulletId = this.bulletId < MOST_BULLETS ? this.bulletId + 1 : 0;
    return id;
  }
}
