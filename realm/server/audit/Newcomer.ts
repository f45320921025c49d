import { CS651_CaijiStartSchema, CS652_CaijiEndSchema } from '#proto/caiji';
import { CS154_PlayerMoveSchema, CS163_SwitchMapSchema, CS3_InitEyeShotSchema } from '#proto/common';
import * as item from '#proto/item';
import { CS359_PlayerRebirthSchema, CS368_YinchangSchema } from '#proto/skill';
import { POTION } from '../../../src/core/commonItems';
import type { Place } from '../../../src/core/helpers/tiles';
import { lackFor } from '../../../src/core/helpers/wearing';
import { RevivePlace } from '../../../src/core/RevivePlace';
import type { EquipVo } from '../../../src/core/tables/EquipVo';
import { initialSkills } from '../../../src/core/tables/SkillLvVo';
import { isRecyclable } from '../../../src/modules/recycle/terms';
import { RECYCLER } from '../../../src/modules/recycle/terms';
import { isLeftToHand } from '../../../src/world/combat/targets/leftToHand';
import { sceneTables } from '../../../src/world/scene/tables';
import { BRONZE_BOX, GOLD_BOX, GREAT_POTION } from '../../content/items';
import { type Gate, maps } from '../../content/maps';
import { IDOL } from '../../content/tables/skills/monsterSkills';
import { isGathering, isReady, unsettles } from '../combat/casts';
import { escapeFrom, markOf } from '../combat/marks';
import { Monster } from '../combat/Monster';
import { fighterOf, PREFIX_LENGTH } from '../combat/PlayerFighter';
import { use } from '../combat/testField';
import { dropsOn } from '../drops/Drops';
import { Gatherable } from '../game/gather';
import { toWear } from '../items/gear';
import { equipTemplate, inventoryOf, itemTemplate } from '../items/Inventory';
import { groundDistance, tileOf, tilesBetween } from '../scene/places';
import { rowsOf } from '../tables';
import type { TestClient } from '../testRealm';

const { BACKPACK, HeroEquip1 } = item.ItemContainerTypeEnum;

/** Milliseconds: a step of the scene, a cast's motion, the loading of a map, and lying dead. */
const STEP = 200;
const SWING = 1000;
const LOADING = 3000;
const DEAD = 10_000;
/** Tiles from a drop at which it is picked up. */
const ARM = 2;
/** He drinks as the client does by itself: plain potions, and in need the strong ones that his tasks have given him. */
const BUYS = `SUISHEN_${POTION}`;
const WOUNDED = 0.6;
const IN_NEED = 0.4;
const REST = 5000;
/** As `autoUseTip`: the prompt uses it by itself. */
const USES_ITSELF = 1;
/** Their prompt waits for a press. */
const chests = [BRONZE_BOX, GOLD_BOX];

/**
 * For tests: plays by the client's messages as a player does who leaves all to the automatic fight, but for the lords of the
 * story. He walks, fights, picks up, and takes what the prompts offer; he buys nothing but
 * the small potions, and his pet only watches. The realm's clock moves as he goes.
 */
export class Newcomer {
  deaths = 0;
  /** Without it he stands still, whatever comes down upon him. */
  stepsAside = true;
  /** He plays by hand: he also leaves the circles of those whom the automatic fight doesn't, and does what their manners ask. */
  seesAll = false;
  /** Without it he fells no idol, and breaks no armour. */
  heedsManners = true;
  /** The share of the circles that he sees in time. */
  heeds = 1;
  /** When he gives up: nothing else could end a test that waits for nobody. */
  deadline = Infinity;
  private _drunkAt = -Infinity;
  private _judged?: { mark: Monster['chant']; isLost: boolean };

  constructor(readonly client: TestClient) {}

  get player() {
    return this.client.player;
  }

  get fighter() {
    return fighterOf(this.player);
  }

  get now() {
    return this.player.game.now();
  }

  get freeCells() {
    return inventoryOf(this.player).size(BACKPACK) - this.bag.length;
  }

  private get bag() {
    return inventoryOf(this.player).all([BACKPACK]);
  }

  private get monsters() {
    const { sprites } = this.fighter.map;
    return [...sprites.values()].filter((one) => one instanceof Monster).filter(({ isDead }) => !isDead);
  }

  /** Also builds the map that he has been sent to. */
  wait(ms: number) {
    if (this.now > this.deadline) throw new Error(`He is stuck at task ${this.client.state.taskData?.id}`);
    this.client.realm.pass(ms);
    if (this.fighter.sprite.isReady) return;
    this.client.realm.pass(LOADING);
    this.client.ask(CS3_InitEyeShotSchema);
  }

  // ---------------------------------------------------------------- walking

  /** On foot, through the gates. Who dies on the way sets out again. */
  goTo(mapId: string, tile: Place) {
    const { sprite } = this.fighter;
    for (let gate; (gate = gateTowards(sprite.mapId, mapId));) {
      this.goTo(sprite.mapId, tileOf(gate.at));
      this.client.ask(CS163_SwitchMapSchema, { id: String(gate.id) });
      this.wait(STEP);
    }
    const goal = sprite.map.ground.nearest(tile);
    while (tilesBetween(sprite.tile, goal) > ARM) {
      this.setOut(goal);
      // Also when a trap has barred the way.
      do this.wait(SWING);
      while (sprite.path.length);
      this.standUp();
    }
  }

  visit(npcId: number) {
    const { map, commonData } = rowsOf(sceneTables.npcVos)[npcId];
    this.goTo(map, commonData.point);
  }

  private setOut(goal: Place) {
    const { tile, mapId, map } = this.fighter.sprite;
    const point = map.ground.isWay([tile, goal]) ? [tile, goal] : map.ground.route(tile, goal);
    if (!point.length) throw new Error(`No way leads to ${goal.x},${goal.y} on map ${mapId}`);
    this.client.ask(CS154_PlayerMoveSchema, { mapId, point });
  }

  standUp() {
    if (!this.fighter.isDead) return;
    this.deaths++;
    this.wait(DEAD);
    this.client.ask(CS359_PlayerRebirthSchema, { type: RevivePlace.point });
    this.wait(0);
  }

  // ---------------------------------------------------------------- working

  /** Who is attacked defends himself first: each blow would end his work. */
  gather(templateId: string) {
    while (this.monsters.some(({ foe }) => foe === this.fighter)) this.fight();
    this.standUp();
    const { mapId, pos, time } = rowsOf(sceneTables.caijiTemplate)[templateId];
    const { sprite } = this.fighter;
    if (sprite.mapId !== mapId) this.goTo(mapId, { x: pos[0], y: pos[1] });
    const plants = [...sprite.map.sprites.values()].filter(
      (one) => one instanceof Gatherable && one.isThereFor(this.client.player),
    ) as Gatherable[];
    const plant = this.nearest(plants.filter(({ template }) => template.id === templateId));
    if (!plant) return this.wait(SWING);
    this.goTo(mapId, plant.tile);
    this.client.ask(CS651_CaijiStartSchema, { id: plant.id });
    this.wait(time);
    this.client.ask(CS652_CaijiEndSchema, { id: plant.id });
  }

  /** One move of the automatic fight: against a kind of monster, or any; but first against who attacks him. */
  fight(monsterId?: string) {
    const { fighter } = this;
    const others = this.monsters;
    const monsters = others.filter(({ skills }) => skills.length);
    const wanted = monsters.filter(({ template }) => !monsterId || template.id === monsterId);
    // By hand he first fells who only helps another.
    const helper = this.seesAll && this.heedsManners && others.find(({ template }) => template.id === IDOL);
    const foe =
      helper || (this.nearest(monsters.filter((one) => one.foe === fighter)) ?? this.nearest(wanted));
    this.drink();
    if (this.stepAside()) return;
    if (!foe) return this.wait(SWING);
    this.attack(foe);
    if (foe.isDead && !fighter.isDead) this.pickUp();
  }

  /** As the automatic fight does, unless he plays by hand. */
  private isLost(boss: Monster): boolean {
    // A boss for many has more life than its row says.
    const row = rowsOf(sceneTables.monsterTemps)[boss.template.id];
    if (!this.seesAll) return isLeftToHand(row, this.fighter.statsAgainst(boss).maxAttack);
    if (this._judged?.mark !== boss.chant)
      this._judged = { mark: boss.chant, isLost: Math.random() >= this.heeds };
    return this._judged!.isLost;
  }

  private stepAside(): boolean {
    const { sprite, map } = this.fighter;
    const marker = [...map.sprites.values()].find(
      (one): one is Monster => one instanceof Monster && !!one.chant,
    );
    if (!this.stepsAside || !marker || this.isLost(marker)) return false;
    const out = escapeFrom(markOf(marker), sprite, map);
    if (!out) return false;
    this.setOut(out);
    // The end of a dungeon may lead him away meanwhile.
    while (marker.chant && !this.fighter.isDead && this.fighter.map === map) this.wait(STEP);
    return true;
  }

  private attack(foe: Monster) {
    const { fighter, client } = this;
    const { sprite, hp, maxHp, mp } = fighter;
    const { skillid } = rowsOf(initialSkills)[`${this.player.data.vocation}_1`];
    const known = [
      skillid.slice(0, PREFIX_LENGTH),
      ...client.state.learnedSkillData.map(({ id }) => id),
    ].flatMap((id) => fighter.skill(id) ?? []);
    // By hand he keeps a blow for what can be broken by it.
    const kept =
      this.seesAll && this.heedsManners && foe.skills.some(isGathering) ? known.find(unsettles) : undefined;
    const isTime = !!foe.chant && isGathering(foe.chant.skill);
    const usable = known
      .filter((one) => isReady(fighter, one) && one.mana <= mp)
      .filter((one) => (one.isOnSelf ? hp < maxHp * WOUNDED : groundDistance(sprite, foe) <= one.reach));
    const skill = (isTime && usable.find((one) => one === kept)) || usable.findLast((one) => one !== kept);
    if (!skill) {
      this.setOut(sprite.map.ground.nearest(foe.tile));
      return this.wait(2 * STEP);
    }
    if (sprite.path.length) this.setOut(sprite.tile);
    if (skill.row.chantTime) {
      client.ask(CS368_YinchangSchema, { skillId: skill.id, receiveId: [foe.id] });
      this.wait(skill.row.chantTime);
      if (this.stepAside()) return;
    }
    use(client, skill.id, foe);
    this.wait(SWING);
  }

  private drink() {
    if (!this.client.count(POTION)) this.client.ask(item.CS313_BuyItemSchema, { id: BUYS });
    const { hp, maxHp } = this.fighter;
    if (hp >= maxHp * WOUNDED || this.now < this._drunkAt + REST) return;
    this._drunkAt = this.now;
    this.useItem(hp < maxHp * IN_NEED && this.client.count(GREAT_POTION) ? GREAT_POTION : POTION);
  }

  private pickUp() {
    const { map } = this.fighter;
    for (const { id, tile } of this.freeCells ? dropsOn(map).all : []) {
      if (this.fighter.map !== map || this.fighter.isDead) return;
      if (tilesBetween(this.fighter.sprite.tile, tile) > 20) continue;
      this.setOut(tile);
      while (this.fighter.sprite.path.length) this.wait(STEP);
      this.client.ask(item.CS322_BatchPickItemSchema, { id: [id] });
    }
  }

  private nearest<T extends Place>(things: T[]): T | undefined {
    const { sprite } = this.fighter;
    return things.sort((a, b) => groundDistance(sprite, a) - groundDistance(sprite, b))[0];
  }

  // ---------------------------------------------------------------- the bag

  /** Opens, learns and puts on what the prompts offer. */
  takeOffers() {
    const { lv } = this.player.common;
    for (const isOffered of [
      (id: string) => itemTemplate(id)?.autoUseTip === USES_ITSELF || chests.includes(id),
      (id: string) => itemTemplate(id)?.useMagicProId === 'M_LearnSkill',
    ])
      for (const { id } of this.bag) if (isOffered(id) && itemTemplate(id)!.lv <= lv) this.useItem(id);
    for (const { id, realId } of this.bag) {
      const piece = equipTemplate(id);
      if (!piece?.autoUseTip || lackFor(piece, this.player.state)) continue;
      const [position] = piece.poss;
      const worn = equipTemplate(inventoryOf(this.player).at(HeroEquip1, position)?.id ?? '');
      if (!worn || worn.lv < piece.lv)
        this.client.ask(item.CS304_EquipPutOnSchema, { heroIndex: HeroEquip1, position, realId });
    }
  }

  private useItem(id: string) {
    const { position, realId } = this.bag.find((cell) => cell.id === id) ?? {};
    if (realId) this.client.ask(item.CS303_ItemsUseSchema, { itemContainerType: BACKPACK, position, realId });
  }

  /** Walks to the recycler, and gives him all that he takes: first what he takes from anybody, then what this one has outgrown. */
  recycle() {
    this.takeOffers();
    this.visit(RECYCLER);
    const give = (isTaken: (piece: EquipVo | undefined, realId: string) => boolean) => {
      const pieces = this.bag.filter(({ id, realId }) => isTaken(equipTemplate(id), realId));
      const posId = pieces.map(({ position }) => position);
      this.client.ask(item.CS300_RecycleEquipSchema, { itemContainerType: BACKPACK, posId });
    };
    give((piece) => isRecyclable(piece));
    const kept = toWear(this.player);
    give((piece, realId) => isRecyclable(piece, !kept.has(realId)));
  }
}

/** The first gate of the way between two maps; nothing when he is there. */
function gateTowards(from: string, to: string, behind = [from]): Gate | undefined {
  if (from === to) return undefined;
  return maps
    .find(({ id }) => id === from)!
    .gates.filter(({ targetMap }) => !behind.includes(targetMap))
    .find(({ targetMap }) => targetMap === to || gateTowards(targetMap, to, [...behind, targetMap]));
}
