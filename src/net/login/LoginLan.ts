/** What the login, the reconnect and the loading screen say. */
export const LoginLan = {
  ID_1: '与服务器的连接已断开，是否重新连接？',
  ID_2: '登录验证失败，请重新登录。',
  ID_3: '登录验证异常，请稍后重新登录。',
  ID_4: '请输入角色名称',
  ID_5: '无法连接登录服务器，请检查网络后重试。',
  ID_6: '角色名称不能超过8个字',
  ID_7: '该职业暂未开放，敬请期待',
  ID_8: '角色名称最多输入8个字',
  ID_13: '您的账号已在其他地方登录，请确认账号安全。',
  ID_20: '请输入账号',
  ID_21: '请输入密码',
  ID_22: '账号或密码错误',
  ID_23: '注册失败，该账号已被使用',
  ID_24: '账号长度应为6至14个字符',
  ID_25: '密码长度应为6至14个字符',
  /** With `ID_1` refused or its last attempt failed, only a fresh start is left. */
  RECONNECT_FAILED: '仍无法连接服务器，请重新进入游戏。',
  LOADING_TIP1: '组队挑战首领，可以获得更丰厚的奖励。',
  LOADING_TIP2: '强化装备、镶嵌宝石，战力提升更快。',
  LOADING_TIP3: '每日活动奖励丰富，记得按时参加。',
  LOADING_TIP4: '加入行会，与兄弟们并肩作战。',
} as const;
