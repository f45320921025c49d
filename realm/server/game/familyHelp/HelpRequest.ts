import { SC947_UpdateFamilyHelpInfoSchema, SC948_UpdateRequestHelpPlayerMapInfoSchema } from '#proto/family';
import { SECOND } from '../../../../src/core/timeUnits';
import { HelpTip, PATIENCE } from '../../../../src/modules/familyHelp/terms';
import { tell } from '../../amounts';
import { endHelp } from '../../bosses/BossFight';
import { fighterOf } from '../../combat/PlayerFighter';
import type { GameServer } from '../../GameServer';
import type { Player } from '../../Player';
import type { Timer } from '../../rules/Clock';
import { guildOf, membersOf } from '../../rules/guilds';
import { isResident } from '../../rules/residents';
import { Comrade } from './Comrade';

/** Milliseconds between two looks whether nobody helps, and one of the realm's own people has to come. */
const ANSWER = 15 * SECOND;

const all = new WeakMap<GameServer, HelpRequest[]>();

/** The oldest first. They end when their askers log out, so none is kept. */
export const requestsOf = (game: GameServer): readonly HelpRequest[] => all.get(game) ?? [];
export const askedBy = (player: Player) => requestsOf(player.game).find(({ asker }) => asker === player);
export const joinedBy = (player: Player) =>
  requestsOf(player.game).find(({ helpers }) => helpers.has(player));

/** A guild member's call for help against a shared boss. Its guild is told when it is made and when it ends. */
export class HelpRequest {
  readonly guildId: string;
  readonly helpers = new Set<Player>();
  /** Those of the realm's own people who have struck for him: they are thanked, also who has fallen since. */
  readonly comrades = new Set<Player>();
  /** Runs while the asker is elsewhere. */
  private _absence: Timer | undefined;
  private _comrade: Comrade | undefined;
  private readonly _answer: Timer;

  constructor(
    readonly asker: Player,
    readonly bossId: string,
    readonly mapId: string,
  ) {
    this.guildId = asker.common.familyId;
    all.set(asker.game, [...requestsOf(asker.game), this]);
    this.tellGuild('addInfo');
    this._answer = asker.game.clock.every(ANSWER, () => this.callComrade());
  }

  get info() {
    const { id, common, data } = this.asker;
    return {
      playerId: id,
      bossId: this.bossId,
      name: common.name,
      lev: common.lv,
      sex: data.sex,
      vocation: data.vocation,
    };
  }

  get isAskerThere(): boolean {
    return this.asker.common.mapId === this.mapId;
  }

  isAmong(player: Player): boolean {
    return player === this.asker || this.helpers.has(player);
  }

  showAsker(helper: Player) {
    helper.send(SC948_UpdateRequestHelpPlayerMapInfoSchema, { inRequestHelpMap: Number(this.isAskerThere) });
    if (!this.isAskerThere) tell(helper, HelpTip.ASKER_AWAY);
  }

  /** The asker has arrived on some map. */
  followAsker() {
    if (this.isAskerThere === !this._absence) return;
    this._absence?.cancel();
    this._absence = this.isAskerThere ? undefined : this.asker.game.clock.after(PATIENCE, () => this.end());
    for (const helper of this.helpers) this.showAsker(helper);
  }

  /** Ends a help that its helper has not called off himself. */
  dismiss(helper: Player) {
    if (!this.helpers.delete(helper)) return;
    helper.send(SC947_UpdateFamilyHelpInfoSchema, { helperHelpPlayerId: '' });
    endHelp(helper, this.asker);
  }

  end() {
    const { game } = this.asker;
    this._absence?.cancel();
    this._answer.cancel();
    this._comrade?.map.remove(this._comrade);
    all.set(
      game,
      requestsOf(game).filter((one) => one !== this),
    );
    this.tellGuild('delInfo');
    for (const helper of this.helpers) endHelp(helper, this.asker);
  }

  /** Also for one who has fallen, or whom the asker has left behind on another instance of the map. */
  private callComrade() {
    const { asker, comrades, helpers, _comrade: last } = this;
    const guild = guildOf(asker);
    if (!guild || helpers.size || !this.isAskerThere) return;
    const { map } = fighterOf(asker);
    if (last && !last.isDead && last.map === map) return;
    last?.map.remove(last);
    const [comrade] = membersOf(asker.game, guild)
      .filter(isResident)
      .sort((a, b) => Number(comrades.has(a)) - Number(comrades.has(b)) || b.common.lv - a.common.lv);
    if (!comrade) return;
    this._comrade = map.add(new Comrade(comrade, map, this));
    tell(asker, HelpTip.HELPER_COMES, comrade.common.name);
  }

  private tellGuild(change: 'addInfo' | 'delInfo') {
    for (const player of this.asker.game.players.values())
      if (player.common.familyId === this.guildId)
        player.send(SC947_UpdateFamilyHelpInfoSchema, {
          [change]: this.info,
          helperHelpPlayerId: joinedBy(player)?.asker.id,
        });
  }
}
