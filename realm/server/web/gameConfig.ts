import type { Store } from '../Store';

/** The platform that the realm's page says it is on. */
export const PLATFORM = 'tavok';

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
    loginServer: '{{purl}}/index/{{pname}}/login',
    registerToken: '{{purl}}/index/{{pname}}/registertoken',
    importServer: '{{purl}}/index/common/importServer',
  };
}
