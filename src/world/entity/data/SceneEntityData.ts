import { type SpritePoint, SpritePointSchema } from '#proto/base';
import { type BuffInfo, type PlayerData, type SpriteCommonData, SpriteCommonDataSchema } from '#proto/common';
import { PropertyType } from '#proto/property';
import { create } from '@bufbuild/protobuf';
import { parserProperty } from '../../../core/attributes/parserProperty';

/** What the server sends of an entity. */
export interface SpriteRecord {
  commonData?: SpriteCommonData;
  /** The properties by their number; made when the record is first wrapped. */
  base?: Record<number, number>;
}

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
  private _bulletId = 0;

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
  get name(): string {
    return this.commonData.name;
  }
  set name(name: string) {
    this.commonData.name = name;
  }
  get lv(): number {
    return this.commonData.lv;
  }
  get mapId(): string {
    return this.commonData.mapId;
  }
  /** Its camp; empty or "0" for none. */
  get group(): string {
    return this.commonData.group;
  }
  get death(): boolean {
    return this.commonData.death;
  }
  set death(death: boolean) {
    this.commonData.death = death;
  }
  get buffers(): BuffInfo[] {
    return this.commonData.buffs;
  }
  /** The walk that it is on, from where it stands. */
  get turningPoints(): SpritePoint[] {
    return this.commonData.turningPoints;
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
  get bati(): number {
    return this.base[PropertyType.bati] || 0;
  }
  get canRelive(): number {
    return this.base[PropertyType.canRelive] || 1;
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
    const id = `${this.id}_${this._bulletId}`;
    this._bulletId = this._bulletId < MOST_BULLETS ? this._bulletId + 1 : 0;
    return id;
  }
}
