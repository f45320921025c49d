import { create } from '@bufbuild/protobuf';
import { SpriteCommonDataSchema } from '#proto/common';
import type { StaticObject } from '../../map/TriggerFile';
import { EntityType } from '../EntityType';
import { SceneEntityData } from './SceneEntityData';

/** Something that the map's trigger file puts there. */
export class SceneStaticObjectData extends SceneEntityData {
  constructor(readonly xml: StaticObject) {
    const { id, name = '' } = xml;
    super({ commonData: create(SpriteCommonDataSchema, { id, name }) });
  }

  override get direction(): number {
    return Number(this.xml.angle) || 0;
  }

  get attack(): boolean {
    return this.xml.attack !== '0';
  }

  /** A skill that is cast where it dies. */
  get deathSkill(): string {
    return this.xml.deathSkill ?? '';
  }

  get spriteType(): number {
    if (Number(this.xml.id) === EntityType.EFFECT) return EntityType.EFFECT;
    return this.attack ? EntityType.STATIC_ATTACK : EntityType.STATIC;
  }
}
