import type { DescMessage, MessageInitShape } from '@bufbuild/protobuf';
import {
  SC1050_YeWaiBossSettlePanelSchema,
  SC1053_YeWaiBossBroadCastBossWuDiSchema,
  SC1054_YeWaiBossBroadCastBelongerSchema,
  SC1055_YeWaiBossShowInfoSchema,
} from '#proto/copymap';
import { type Goods, tableIdOf } from '../../../src/core/helpers/goods';
import type { Place } from '../../../src/core/helpers/tiles';
import { MINUTE } from '../../../src/core/timeUnits';
import type { TbFieldBoss } from '../../../src/modules/battleBoss/TbFieldBoss';
import { HelpTip } from '../../../src/modules/familyHelp/terms';
import { Notice } from '../../../src/modules/tips/tables';
import { MERIT } from '../../content/items';
import { copySpots } from '../../content/maps/copyMaps';
import { tell } from '../amounts';
import { DamageLedger, type PlayerDamage } from '../combat/DamageLedger';
import type { Monster } from '../combat/Monster';
import { packOf } from '../copies/waves';
import type { GameServer } from '../GameServer';
import { onePer } from '../onePer';
import type { Player } from '../Player';
import type { Timer } from '../rules/Clock';
import { did } from '../rules/deeds';
import { itemPairs } from '../rules/itemPairs';
import { announce } from '../rules/notices';
import { noteRedDots } from '../rules/redDots';
import type { Instance } from '../scene/Instance';
import { groundDistance, middleOf, tileOf } from '../scene/places';
import { sceneOf } from '../scene/Scene';
import { hasChallenge, mapOf, revivalsOf, tellFollowers, useFirstChallenge } from './bossStates';
import { Challenges, fieldSetting } from './Challenges';
import { giveSpoils } from './spoils';

// Milliseconds.
const REVIVAL = 5 * MINUTE;
/** A boss that revives among players can't be hurt at once: nobody is to get a start on the others. */
const SHIELD = 3000;
/** Beyond the time of the result, after which who stays is put out. */
const GRACE = 8000;
/** Map pixels: it leaves the entrance, where the dead stand up, in peace. */
const SIGHT = 260;
/** For a helper: merit. */
const THANKS = `${MERIT},2`;

declare module '../feature' {
  interface Feature {
    /** The guild member whom a player helps against a shared boss. A helper needs no count, and fights for the other. */
    helps?(player: Player, bossId: string): Player | undefined;
  }
}

declare module '../rules/deeds' {
  interface Deeds {
    /** A shared boss has fallen, and the player has spent a challenge on it. `type` is that of its row. */
    fieldBoss: { bossId: string; type: number; isOwner: boolean };
    bossHelp: { bossId: string; helpedId: string };
  }
}

/** A boss that falls or revives puts out or lights dots of people who have done nothing. */
const settleDots = ({ players }: GameServer) => players.forEach((player) => noteRedDots(player));

/** Those with somebody on their map. */
export const fightsOf = onePer((_game: GameServer) => new Set<BossFight>());

/** The one that a player is at. */
export const fightOf = (player: Player) =>
  [...fightsOf(player.game)].find(({ map }) => map.players.includes(player));

export const helpedBy = (player: Player, bossId: string) =>
  player.game.firstAnswer('helps', (helps) => helps(player, bossId));

/**
 * He helps nobody any more, and fights on for himself. Without a challenge of his own he would keep the boss from those who have
 * one, and win nothing: he is led out.
 */
export function endHelp(player: Player, helped: Player) {
  player.game.turn.later(() => {
    const fight = fightOf(player);
    if (!fight?.boss || helpedBy(player, fight.row.id)) return;
    fight.handOver(player, helped);
    if (hasChallenge(player, fight.row)) return tell(player, HelpTip.ON_HIS_OWN);
    tell(player, HelpTip.SENT_HOME);
    sceneOf(player).goBack(player);
  });
}

const describe = ({ player, damage, rank }: PlayerDamage) => ({
  id: player.id,
  desc: player.common.name,
  damage,
  rank: rank - 1,
});

/** A rare or an abyss boss on its map. Who has hurt it most owns it; who leaves gives up his damage. */
export class BossFight {
  boss: Monster | undefined;
  isShielded = false;
  private _owner: Player | undefined;
  private readonly _evictions = new Map<Player, Timer>();
  private readonly _cameAt = new Map<Player, number>();

  /** Takes a player to a boss, and to all who are there. */
  static join(player: Player, row: TbFieldBoss) {
    const scene = sceneOf(player);
    const fights = fightsOf(player.game);
    const fightOn = (map: Instance) => [...fights].find((fight) => fight.map === map)!;
    const map = scene.open(mapOf(row), {
      key: row.id,
      opened: (map) => fights.add(new BossFight(map, row)),
      arrived: (comer, map) => fightOn(map).welcome(comer),
      left: (goer, map) => fightOn(map).dismiss(goer),
      closed: (map) => fights.delete(fightOn(map)),
    });
    scene.send(player, map, fightOn(map).landing);
  }

  /** Out of its reach: beyond it, while it fights at the entrance. */
  private get landing(): Place {
    const { boss } = this;
    const [entrance, far] = [copySpots.entrance, copySpots.far].map(tileOf);
    const distance = (tile: Place) => (boss ? groundDistance(boss, middleOf(tile)) : 0);
    return distance(far) > distance(entrance) ? far : entrance;
  }

  private constructor(
    readonly map: Instance,
    readonly row: TbFieldBoss,
  ) {
    const wait = (revivalsOf(map.game)[row.id] ?? 0) - map.game.now();
    if (wait > 0) map.after(wait, () => this.revive());
    else this.spawn();
  }

  showRanking(player: Player) {
    const leader = this.leaderOf(player);
    player.send(SC1055_YeWaiBossShowInfoSchema, {
      totalDamageRank: this.ranking.map(describe),
      helperDamageRank: this.ledger.ranking((one) => helpedBy(one, this.row.id) === leader).map(describe),
      inRequestHelpMap: Number(this.map.players.includes(leader)),
    });
  }

  /** After each blow. */
  findOwner() {
    const owner: Player | undefined = this.ranking.at(0)?.player;
    if (owner === this._owner) return;
    this._owner = owner;
    this.tellOwner(this.map.players);
  }

  /** What a helper has done stays done for whom he has helped, if that one is still here. */
  handOver(helper: Player, helped: Player) {
    const damage = this.ledger.get(helper);
    if (!damage || !this.map.players.includes(helped)) return;
    this.ledger.add(helped, damage);
    this.ledger.delete(helper);
  }

  /** It has fallen. */
  settle() {
    const { map, row, ranking, ledger, boss } = this;
    const { game } = map;
    this.boss = this._owner = undefined;
    revivalsOf(game)[row.id] = game.now() + REVIVAL;
    map.after(REVIVAL, () => this.revive());
    settleDots(game);
    game.clock.after(REVIVAL, () => {
      announce(game, Notice.BOSS_REVIVED, boss?.template.name ?? '', map.facts.name);
      settleDots(game);
    });

    const owner = ranking.at(0)?.player;
    for (const player of map.players) {
      const hasFought = ledger.has(player) || ranking.some((entry) => entry.player === player);
      const spoils = hasFought ? this.reward(player, player === owner) : [];
      player.send(SC1050_YeWaiBossSettlePanelSchema, {
        bossId: row.id,
        name: owner?.common.name,
        sex: owner?.data.sex,
        vocation: owner?.data.vocation,
        showRewardList: spoils.map((goods) => ({ id: tableIdOf(goods), result: goods.count })),
      });
      const evict = () => map.players.includes(player) && sceneOf(game).goBack(player);
      this._evictions.set(player, map.after(Number(fieldSetting('OverTime')) * 1000 + GRACE, evict));
      // He would come back to an empty place: the letter with the spoils tells him.
      player.ifMissed(evict);
    }
    tellFollowers(game, row);
  }

  private get ledger(): DamageLedger {
    return this.boss?.ledger ?? new DamageLedger();
  }

  /** With the helpers' damage added to that of whom they help. Only who is here can own the boss. */
  private get ranking(): PlayerDamage[] {
    const { players } = this.map;
    return this.ledger
      .creditedTo((player) => this.leaderOf(player))
      .ranking((player) => players.includes(player));
  }

  private leaderOf(player: Player): Player {
    return helpedBy(player, this.row.id) ?? player;
  }

  /** A challenge is spent only on a reward. */
  private reward(player: Player, isOwner: boolean): Goods[] {
    const { id: bossId, type, bestAward, otherAward } = this.row;
    const helped = helpedBy(player, bossId);
    const spoils = itemPairs(helped ? THANKS : isOwner ? bestAward : otherAward);
    if (!spoils.length) return [];
    if (helped) did(player, { kind: 'bossHelp', bossId, helpedId: helped.id });
    else if (useFirstChallenge(player, bossId) || new Challenges(player, type).take(this._cameAt.get(player)))
      did(player, { kind: 'fieldBoss', bossId, type, isOwner });
    else return [];
    return giveSpoils(player, bossId, spoils);
  }

  private spawn() {
    const { templateId, tile } = packOf(this.row.id);
    this.boss = this.map.spawn(templateId, tile, 0, { sight: SIGHT });
  }

  private revive() {
    this.spawn();
    this.shield(true);
    this.map.after(SHIELD, () => this.shield(false));
  }

  private shield(isWuDi: boolean) {
    this.isShielded = isWuDi;
    send(this.map.players, SC1053_YeWaiBossBroadCastBossWuDiSchema, { isWuDi });
  }

  private welcome(player: Player) {
    if (!this._cameAt.has(player)) this._cameAt.set(player, this.map.game.now());
    player.send(SC1053_YeWaiBossBroadCastBossWuDiSchema, { isWuDi: this.isShielded });
    this.tellOwner([player]);
  }

  private dismiss(player: Player) {
    this._evictions.get(player)?.cancel();
    this._evictions.delete(player);
    this._cameAt.delete(player);
    new Challenges(player, this.row.type).coolDown();
    this.handOver(player, this.leaderOf(player));
    this.ledger.delete(player);
    this.findOwner();
  }

  private tellOwner(to: readonly Player[]) {
    const owner = this._owner;
    send(to, SC1054_YeWaiBossBroadCastBelongerSchema, {
      playerId: owner?.id,
      name: owner?.common.name,
      sex: owner?.data.sex,
    });
  }
}

function send<T extends DescMessage>(to: readonly Player[], schema: T, fields: MessageInitShape<T>) {
  for (const player of to) player.send(schema, fields);
}
