// Thanks that a player owes, and letters of thanks. They wait also for who is away.
import { CS943_FamilyHelpGetRewardSchema, SC943_FamilyHelpGetRewardSchema } from '#proto/family';
import * as station from '#proto/poststation';
import { battleBossTabBase } from '../../../../src/modules/battleBoss/tables';
import { familyHelpTables } from '../../../../src/modules/familyHelp/tables';
import {
  bossKindOf,
  columnOf,
  type HelpPerson,
  readThanks,
  writeLetter,
  writeThanks,
} from '../../../../src/modules/familyHelp/terms';
import { resultOf } from '../../amounts';
import { on } from '../../feature';
import type { Player } from '../../Player';
import { itemPairs } from '../../rules/itemPairs';
import { isResident } from '../../rules/residents';
import { trade } from '../../rules/trade';
import { rowsOf } from '../../tables';

const { FAMILYHELPBOSSREWARD: LETTER, FAMILYHELPBOSSTHANKS: THANKS } = station.PostStationEnum;

/**
 * store holds the text that writeThanks or writeLetter has made; kind tells which of the two it
 * is.
 */
interface StationRecord {
  id: string;
  kind: station.PostStationEnum;
  store: string;
}

/**
 * lastId only grows, so the id of a claimed record is not given out again.
 */
const stationOf = (player: Player) =>
  player.keep('postStation', () => ({ records: [] as StationRecord[], lastId: 0 }));

export const helpSetting = (key: string) => rowsOf(familyHelpTables.helpSet)[key].value;

/** Of a setting with a column for each kind of boss. */
export const settingFor = (key: string, bossId: string) =>
  columnOf(helpSetting(key), bossKindOf(rowsOf(battleBossTabBase.tbFieldBossData)[bossId]));

const personOf = ({ id, common, data }: Player): HelpPerson => ({
  id,
  lv: common.lv,
  name: common.name,
  sex: data.sex,
  job: data.vocation,
});

function deposit(player: Player, kind: station.PostStationEnum, store: string) {
  const kept = stationOf(player);
  const record = { id: String(++kept.lastId), kind, store };
  kept.records.push(record);
  player.send(station.SC944_UpdatePostStationSchema, { datas: [{ postStationType: kind, datas: [record] }] });
  player.game.turn.mustSave();
}

export const oweThanks = (asker: Player, bossId: string, helpers: readonly Player[]) =>
  deposit(asker, THANKS, writeThanks(bossId, helpers.map(personOf)));

export const writeTo = (helper: Player, sender: Player, textId: number) =>
  deposit(helper, LETTER, writeLetter(personOf(sender), textId));

/**
 * textId comes from the client and must be among the ids that helperwords lists, parted by
 * semicolons. Each check that fails returns before the letters are written, so no helper gets one
 * for thanks that were not paid out.
 */
function thank(player: Player, { store }: StationRecord, textId: number): boolean {
  const { bossId, helpers } = readThanks(store);
  if (!helpSetting('helperwords').split(';').includes(String(textId))) return false;
  if (!trade(player, [], itemPairs(settingFor('neederreward', bossId)))) return false;
  // Residents are left out. Players who are away get their letter too, as it goes into what is
  // kept for them.
  for (const helper of player.game.findCharacters(helpers.map(({ id }) => id)))
    if (!isResident(helper)) writeTo(helper, player, textId);
  return true;
}

/**
 * Unlike the asker's reward, this one does not depend on the boss: column 0 is read for each
 * letter.
 */
const claim = (player: Player) => trade(player, [], itemPairs(columnOf(helpSetting('helperemailreward'), 0)));

export const stationMessages = [
  on(station.CS942_GetPostStationInfoSchema, (player, { requestEnums }) => {
    const { records } = stationOf(player);
    // Letters come before thanks in whatever order the client asks, and a requested kind without
    // records gives an empty datas.
    const data = [LETTER, THANKS]
      .filter((kind) => requestEnums.includes(kind))
      .map((kind) => ({ postStationType: kind, datas: records.filter((record) => record.kind === kind) }));
    player.send(station.SC942_GetPostStationInfoSchema, { data });
  }),
  on(CS943_FamilyHelpGetRewardSchema, (player, { id, postStationType, param }) => {
    // Id and kind must both match: a thanks claimed as a letter is not found.
    const record = stationOf(player).records.find((one) => one.id === id && one.kind === postStationType);
    const isDone = !!record && (record.kind === THANKS ? thank(player, record, param) : claim(player));
    // The record goes only once it has paid, so a failed claim can be tried again and a paid one
    // cannot.
    if (isDone) stationOf(player).records = stationOf(player).records.filter((one) => one.id !== id);
    const result = resultOf(isDone);
    player.send(SC943_FamilyHelpGetRewardSchema, { result, id, postStationType });
  }),
];
