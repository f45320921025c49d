/*
 * Supplies made-up data with which the help and thanks windows can be shown without a real guild.
 * `told` builds the server message with the list of requests, while `windowSamples` prepares what
 * each single window needs when it opens. The alert gets its request as a parameter; the two
 * thanks windows take theirs from the post station, so `keep` puts a record there first. Boss ids
 * come from the loaded boss table, which must be there before these functions run.
 */
import { create } from '@bufbuild/protobuf';
import { FamilyHelpBossDataSchema, SC941_GetFamilyHelpInfoSchema } from '#proto/family';
import { PostStationEnum, PostStationInfoSchema } from '#proto/poststation';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { FamilyHelpAlertMediator } from './FamilyHelpAlertMediator';
import { writeLetter, writeThanks, FamilyHelpSend, FamilyHelpThanksReceive } from './terms';

/**
 * Names of different lengths show how the layout copes. Levels run from 60 in steps of 9 up to
 * 114, and `sex` alternates between 0 and 1.
 */
const people = [
  '独孤求一败',
  '阿青',
  '独孤求败天下第一',
  '慕容东方晚晴如烟',
  '燕十三',
  '苏小小',
  '令狐少侠',
].map((name, i) => ({
  id: `sample${i}`,
  lv: 60 + 9 * i,
  name,
  sex: i % 2,
  job: 1,
}));

/** Who asks for help at a boss: others, and the player himself. */
export const told: Told = () => {
  const { tbFieldBossData } = Global.model.tabBase;
  const helpList = Object.keys(tbFieldBossData)
    .slice(0, 3)
    .map((bossId, i) => {
      const { id, name, lv: lev, sex } = people[i];
      // The second request carries the player's own id, so the list also shows how his own row
      // looks; the name is still the sample's.
      return { playerId: i === 1 ? Global.model.user.id : id, bossId, name, lev, sex, vocation: 1 };
    });
  return [create(SC941_GetFamilyHelpInfoSchema, { helpList, helpValue: 20 })];
};

const bossId = () => Object.keys(Global.model.tabBase.tbFieldBossData)[0];

const SAMPLE = 'sample';

/** What he really has goes first. */
function keep(postStationType: PostStationEnum, store: string) {
  const { postStation } = Global.model;
  // A sample from an earlier call is dropped first, or it would pass for a real record and never
  // be replaced.
  const real = postStation.getListByType(postStationType)?.filter(({ id }) => id !== SAMPLE);
  const datas = real?.length ? [...real] : [create(PostStationInfoSchema, { id: SAMPLE, store })];
  postStation.replace([{ postStationType, datas }]);
}

export const windowSamples: WindowSamples = {
  FamilyHelpAlert: {
    type: FamilyHelpAlertMediator,
    params: () => [create(FamilyHelpBossDataSchema, { name: people[0].name, bossId: bossId() })],
  },
  [FamilyHelpSend]: {
    // `keep` returns nothing: the window gets no parameters and reads the record from the post
    // station.
    params: () => keep(PostStationEnum.FAMILYHELPBOSSTHANKS, writeThanks(bossId(), people)),
  },
  [FamilyHelpThanksReceive]: {
    params() {
      // The setting is a list of text ids cut at `;`, and `parseInt` stops at the first sign that
      // is no digit, so `12;15` gives 12.
      const textId = Number.parseInt(Global.model.familyHelp.getHelpValueByKey('helperwords'));
      keep(PostStationEnum.FAMILYHELPBOSSREWARD, writeLetter(people[0], textId));
    },
  },
};
