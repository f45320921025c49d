import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { gameSetNumber } from '../../core/helpers/gameSetNumber';
import { HOUR, MINUTE } from '../../core/timeUnits';
import { EntityType } from './EntityType';
import type { GameEntity } from './GameEntity';
import { tilesBetween } from './tileOf';

/** Milliseconds between two looks whether somebody should speak. */
const CHECK = 500;
/** Between two speeches, where the game's settings say nothing. */
const PAUSE = 8000;
/** The list of a row holds the lines themselves, not their kinds. */
const LINES = '1';
/** When each line was said last. Nobody repeats within an hour what the player has heard: he rather says nothing. */
const saidAt = new Map<string | number, number>();
/** Milliseconds that he waits behind a line, for each that he has said within the hour: else all were said in a minute. */
const SILENCE = 4 * MINUTE;

/** Lets a monster, or the person nearest to the player, say something now and then. */
export class BubbSystem {
  private _bubbTime = 0;
  private _sortTime = 0;

  run() {
    const now = Global.currentTime;
    const { scene } = Global.model;
    if (!scene.isEnterGame || now - this._sortTime <= CHECK) return;
    this._sortTime = now;
    const pause = gameSetNumber('EfferVesce') || PAUSE;
    const isLucky = scene.currentMap?.copyType === GameEnum.MAP_COPY_TYPE_LUCKY;
    if (!isLucky && now - this._bubbTime <= pause) return;
    this._bubbTime = now;
    const monster = isLucky ? undefined : someMonster();
    const person = nearestPerson();
    const speaker = monster && person ? (Math.random() < 0.5 ? monster : person) : (monster ?? person);
    if (speaker) speak(speaker);
  }
}

/** Nobody uses up his lines where the player doesn't see him. */
function inView(type: number): GameEntity[] {
  const { entityMgr, world } = Global.model;
  const view = world.getCameraTopRect();
  return entityMgr.getEntityByType(type).filter(({ positionComponent: { pixel_x: x, pixel_y: y } }) => {
    return x > view.x && y > view.y && x < view.x + view.width && y < view.y + view.height;
  });
}

function someMonster(): GameEntity | undefined {
  const living = inView(EntityType.MONSTER).filter(
    ({ dataInfo }) => dataInfo && !dataInfo.death && dataInfo.curHp > 0,
  );
  return living[Math.floor(Math.random() * living.length)];
}

function nearestPerson(): GameEntity | undefined {
  const player = Global.model.entityMgr.getMainChar();
  if (!player) return undefined;
  let nearest: GameEntity | undefined;
  let shortest = Infinity;
  for (const person of inView(EntityType.NPC)) {
    const distance = tilesBetween(player, person);
    if (distance > shortest) continue;
    shortest = distance;
    nearest = person;
  }
  return nearest;
}

/** A row names lines or kinds of lines, how likely one is said, and for how many milliseconds it stays. */
function speak(speaker: GameEntity) {
  const { monsterTemps, npcVos, bubbing } = Global.model.scene;
  const id = speaker.dataInfo?.templateId ?? '';
  const row = speaker.entityType === EntityType.NPC ? npcVos[id]?.bubbling : monsterTemps[id]?.bubblid;
  const [kind, list = '', chance, time] = row ?? [];
  if (!list || Math.random() > Number(chance)) return;
  const named = list.split(',');
  const lines =
    kind === LINES
      ? named
      : Object.values(bubbing).flatMap(({ id: line, typeid }) =>
          named.includes(String(typeid)) ? [line] : [],
        );
  const { currentTime: now } = Global;
  const lastAt = (line: string | number) => saidAt.get(line) ?? -Infinity;
  const fresh = lines.filter((line) => now >= lastAt(line) + HOUR);
  if (now < Math.max(...lines.map(lastAt)) + (lines.length - fresh.length) * SILENCE) return;
  const line = fresh[Math.floor(Math.random() * fresh.length)];
  if (line === undefined) return;
  saidAt.set(line, now);
  speaker.headComponent.bubbing(line, Number(time));
}
