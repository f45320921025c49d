import { Global } from '../../core/Global';
import { Trace } from '../../core/Trace';
import { ComponentConst } from '../entity/ComponentConst';
import type { MotionItem } from '../entity/components/MotionComponent';
import type { GameEntity } from '../entity/GameEntity';
import { MapModel } from '../map/MapModel';
import type { TriggerArea, TriggerCommand } from '../map/TriggerFile';

/** Runs what a map's trigger file asks for when somebody comes into one of its areas, or leaves it. */
export class AreaTriggerSystem {
  /** Maps and areas whose visit has been reported since the page loaded. */
  readonly LogDir = new Set<string>();

  /** For every step: it does nothing while the area is the same. */
  checkClientChangeTriggerArea(entity: GameEntity) {
    const map = MapModel.instance;
    const position = entity.positionComponent;
    const area = map.getClientArea(position.tile_x, position.tile_y);
    const { clientAreaId: before } = position;
    const isSameMap = position.clientAreaMapId === map.mapID;
    if (isSameMap && area === before) return;
    Trace.log('动态区域', before, area, position.tile_x, position.tile_y);
    position.clientAreaId = area;
    position.clientAreaMapId = map.mapID;
    // The number of another map's area means something else in this map's file.
    if (isSameMap) this.run(before, 'exit');
    this.run(area, 'enter');
  }

  private run(area: number, moment: keyof TriggerArea) {
    const commands = MapModel.instance.mapStaticObject?.area?.[area]?.[moment];
    for (const command of commands ?? []) this.obey(command, area);
  }

  private obey({ type, data, target: key }: TriggerCommand, area: number) {
    const target = key ? Global.model.entityMgr.getEntity(key) : undefined;
    if (key && !target) return;
    if (type === 'LOG') this.report(area);
    else if (type === 'EFFECT') target?.getComponent(ComponentConst.EFFECT, true).addEffect(data);
    else if (type === 'MOTION' && target)
      target.getComponent(ComponentConst.MOTION, true).actionQueues = motionsOf(data);
  }

  private report(area: number) {
    const key = `${Global.model.scene.currentMapID}_${area}`;
    if (this.LogDir.has(key)) return;
    this.LogDir.add(key);
    Trace.log('日志上报~~~~~~~~~~~~：', key);
    Global.dot_post('TYPE_LOG_REPORT', area);
  }
}

/** "die,1;dead,0": 1 plays a motion once, 0 for ever. */
function motionsOf(data: string): MotionItem[] {
  return data.split(';').map((pair) => {
    const [motion, count] = pair.split(',');
    return [motion, Number(count) || 0];
  });
}
