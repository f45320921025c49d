// What a server would send of a battle, for battle.ts.
import { create, type DescMessage, type MessageInitShape, toBinary } from '@bufbuild/protobuf';
import { SpriteTypeEnum } from '#proto/base';
import {
  AttackResultEnum,
  SC4_BroadcastSpriteSchema,
  SC154_BroadcastMovePointSchema,
  SC301_BroadcastDropItemSchema,
} from '#proto/common';
import { SC306_RemoveDropItemSchema } from '#proto/item';
import { PropertyType } from '#proto/property';
import { SC351_UseSkillSchema } from '#proto/skill';
import { monsterKinds } from '../realm/content/tables/rows/maps';
import { monsterSkill } from '../realm/content/tables/skills/monsterSkills';
import { propertyInfo } from '../realm/server/amounts';
import { getDis, type Place, tile2world } from '../src/core/helpers/tiles';
import { messageId } from '../src/net/messageId';

/** By frame: the messages that come before it, each with its id. */
export type Script = [id: number, body: number[]][][];

const COUNT = 100;
/**
 * Nothing here checks for a death, so a life has to outlast the script: a hit takes 919 at most,
 * which makes 1,089 hits to bring one fighter to zero.
 */
const LIFE = 1_000_000;
/** Tiles around the middle that the camera sees. */
const VIEW = { x: 18, y: 9 };
/** Frames between two casts, two walks and two drops; and for which a drop lies. */
const [CAST, WALK, DROP, LIES] = [2, 6, 30, 480];
/** Monsters of the fields, and some of a dream. Named, so that a new one changes no figure. */
const FOES = '20001 20002 20003 20004 20005 20007 20008 20009 20010 20011 20101 20102 20103 20105'.split(' ');
const LOOT = ['I0102001', 'I0100001', 'I0200001', 'E0020001', 'I0200004'];

/**
 * Every choice comes from one seeded row of numbers, so the same arguments give the same script.
 * One more draw, or two in another order, changes all that follows.
 */
export function battleScript(mapId: string, middle: Place, frames: number): Script {
  let seed = 1;
  // The product stays below 2^53, so it is exact, and the seed never becomes 0, where it would
  // stick. The first draws are 48271 and 182605794: modulo 36 and 18 they give 31 and 6, so
  // fighter f0 stands 13 tiles right of the middle and 3 above it.
  const random = (limit: number) => (seed = (seed * 48271) % 2147483647) % limit;
  const place = () => ({
    x: middle.x - VIEW.x + random(VIEW.x * 2),
    y: middle.y - VIEW.y + random(VIEW.y * 2),
  });
  /** Half of them are monsters, whose job is 0. */
  const fighters = Array.from({ length: COUNT }, (_, i) => ({
    id: `f${i}`,
    job: i % 2 && 1 + (i % 3),
    tile: place(),
    hp: LIFE,
  }));
  const kinds = monsterKinds.filter(({ id }) => FOES.includes(id));

  // The extra frames hold the removals of late drops, which are written LIES frames ahead.
  const script: Script = Array.from({ length: frames + LIES }, () => []);
  // The fields become bytes at once, so a tile or life that changes later leaves earlier messages
  // as they were.
  const send = <T extends DescMessage>(frame: number, schema: T, fields: MessageInitShape<T>) =>
    script[frame].push([messageId(schema), [...toBinary(schema, create(schema, fields))]]);

  const list = fighters.map(({ id, job, tile }, i) => {
    const properties = {
      [PropertyType.nowHp]: LIFE,
      [PropertyType.maxHp]: LIFE,
      [PropertyType.moveSpeed]: job ? 300 : 160,
      [PropertyType.avatorWeaponId]: job,
    };
    const commonData = { id, name: `侠客${i}`, point: tile, propertyInfo: propertyInfo(properties) };
    return job
      ? { type: SpriteTypeEnum.PLAYER, playerData: { commonData, vocation: job, sex: random(2) } }
      : {
          type: SpriteTypeEnum.MONSTER,
          monsterData: { commonData, templateId: kinds[random(kinds.length)].id },
        };
  });
  send(0, SC4_BroadcastSpriteSchema, { list });

  // Frame 0 is left to the message that brings everybody in, since nobody can act before it.
  for (let frame = CAST; frame < frames; frame += CAST) {
    // They take turns, monster and player alternating: f1 casts in frame 2, f0 in frame 200, and
    // then again every 200 frames.
    const caster = fighters[(frame / CAST) % COUNT];
    // Every other cast of a player is his plain attack; a skill takes three.
    const skill = caster.job && random(2) ? 1 + random(4) : 0;
    // Job 2 with skill 3 gives 120300, and his plain attack 120000.
    const skillId = caster.job
      ? 100_000 + caster.job * 10_000 + skill * 100
      : [monsterSkill.bite, monsterSkill.spit][random(2)];
    const distance = ({ tile }: { tile: Place }) => getDis(tile.x, tile.y, caster.tile.x, caster.tile.y);
    // The other side only, nearest first. The filter makes a new array, so the sort leaves the
    // order of turns alone. Nobody is ever removed, so there is a first target for the point
    // below.
    const targets = fighters
      .filter(({ job }) => !job !== !caster.job)
      .sort((a, b) => distance(a) - distance(b))
      .slice(0, skill ? 3 : 1);
    // The loss is kept in the fighter, so the next hit on him goes on from there. One in ten is
    // critical, with no more damage for it.
    const hits = targets.map((target) => {
      const damage = 20 + random(900);
      const resultType = random(10) ? AttackResultEnum.HIT : AttackResultEnum.CRIT;
      return { id: target.id, curHp: (target.hp -= damage), shuxingHp: damage, resultType, status: 1 };
    });
    send(frame, SC351_UseSkillSchema, {
      mapId,
      id: caster.id,
      skillId: String(skillId),
      realId: String(frame),
      result: 1,
      currentPoint: caster.tile,
      targetPoint: tile2world(targets[0].tile.x, targets[0].tile.y),
      attackResultData: [{ id: caster.id, curHp: caster.hp }, ...hits],
    });

    // WALK and DROP must be multiples of CAST, as the loop sees no other frames. The walker is
    // half the round away from the caster: f53 walks while f3 casts.
    if (frame % WALK === 0) {
      const walker = fighters[(frame / CAST + COUNT / 2) % COUNT];
      // The old tile is read before the new one replaces it. Later casts measure from the new one
      // at once.
      send(frame, SC154_BroadcastMovePointSchema, {
        id: walker.id,
        point: [walker.tile, (walker.tile = place())],
      });
    }
    if (frame % DROP === 0) {
      const id = `drop${frame}`;
      send(frame, SC301_BroadcastDropItemSchema, {
        mapId,
        item: [{ id, itemId: LOOT[random(LOOT.length)], endPoint: place() }],
      });
      // With a drop every 30 frames that lies for 480, 16 lie there at a time.
      send(frame + LIES, SC306_RemoveDropItemSchema, { id });
    }
  }
  return script;
}
