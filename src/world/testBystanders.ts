/** For tests of the world: the models of the features that it asks in passing, with nothing going on in them. */
export const bystanders = {
  autoFight: {},
  battleBoss: { getFieldBossVo() {} },
  collect: {},
  copy: { getCopyBaseByType() {} },
  goldRewardProxy: { GoldRewardinit() {}, setMonsterTanHao() {} },
  jumps: { isJump: () => false },
  redPacket: { redPacketVo: {} },
  systemPrem: { checkSysOpen: () => false },
  yabiao: { yabiaoVos: {}, yabiaoConfig: { yabiaoDis: 0 } },
};
