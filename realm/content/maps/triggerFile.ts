import type { StaticObject, TriggerFile } from '../../../src/world/map/TriggerFile';
import type { MapFacts, MapObject } from './layout/MapLayout';

const TO_VIEWER = 180;

/** The map's objects, a sign on each jump point, and what its triggers do. Their areas count from 1. */
export function triggerFile({ objects = [], jumps = [], triggers = [] }: MapFacts): TriggerFile {
  const signs = jumps.map(({ from }, i): MapObject => ({
    id: `jump${i + 1}`,
    model: 'tiaodian',
    at: from,
    scale: 0.5,
  }));
  return {
    entitys: [...objects, ...signs].map(entryOf),
    area: Object.fromEntries(triggers.map(({ enter = [], exit = [] }, i) => [i + 1, { enter, exit }])),
  };
}

function entryOf({ id, model, at: [x, y], angle = TO_VIEWER, scale = 1, breaks }: MapObject): StaticObject {
  return {
    id,
    resID: model,
    x: `${x}`,
    y: `${y}`,
    angle: `${angle}`,
    scale: `${scale}`,
    attack: breaks ? '1' : '0',
  };
}
