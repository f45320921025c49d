import { GamePath } from '../../../src/world/map/GamePath';
import type { Store } from '../Store';

/** The platform that the realm's page says it is on. */
export const PLATFORM = 'tavok';

const FIRST_MAP = 'xishan';
/** What a new character sees first: the tiles around the place where it begins. */
const firstGround = [5, 6, 7, 8].flatMap((column) =>
  [6, 7].map((row) => GamePath.getGroundPath(FIRST_MAP, row, column)),
);

/** What the client's page reads first. `{{name}}` stands for another key; `purl` is where this realm was asked. */
export function gameConfig({ appKey, ckinfo }: Store, host: string, obeysCommands: boolean) {
  return {
    // A second tap on the button of the buffs opens their window.
    obeysCommands,
    pname: 'tavok',
    pid: PLATFORM,
    platCode: 'tavok',
    mpid: 'norquil',
    purl: `http://${host}/`,
    basepath: './web/',
    importServerTmp: '{{purl}}/index/common/importServerTemp',
    loginServerList: '{{purl}}/index/common/serverlist',
    registerTokenTmp: '{{purl}}/index/{{pname}}/registertokenTemp',
    register: '{{purl}}/index/{{pname}}/registerTestPlatformAccount',
    queryAccount: '{{purl}}/index/{{pname}}/queryaccount',
    queryServer: '{{purl}}/index/{{pname}}/queryserver',
    randomName: '{{purl}}/index/common/randomname',
    createAccount: '{{purl}}index/{{pname}}/createaccount',
    payNotify: '{{purl}}index/{{pname}}/pay_callback',
    ckinfo,
    appKey,
    accountid: '10000',
    notice: '欢迎来到游戏世界',
    showMessage: '0',
    token: 'ab',
    versionPid: '{{platCode}}',
    firstGround: [GamePath.getSmallMapPath(FIRST_MAP), ...firstGround],
    loginServer: '{{purl}}/index/{{pname}}/login',
    registerToken: '{{purl}}/index/{{pname}}/registertoken',
    importServer: '{{purl}}/index/common/importServer',
  };
}
