import { create } from '@bufbuild/protobuf';
import { SpriteCommonDataSchema } from '#proto/common';
import type { NpcVo } from '../../scene/NpcVo';
import { SceneEntityData } from './SceneEntityData';

/** Somebody of the map's own table. */
export class SceneNpcData extends SceneEntityData {
  constructor(readonly npc: NpcVo) {
    const { commonData, name } = npc;
    super({ commonData: create(SpriteCommonDataSchema, { ...commonData, name, mapId: npc.map }) });
  }

  override get templateId(): string {
    return String(this.npc.id);
  }
}
