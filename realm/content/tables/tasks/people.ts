// Whom the main line leads to, by the ids that they have on the maps.
export const [ELDER, SMITH, APOTHECARY, TAILOR, MERCHANT] = [1101, 1102, 1103, 1104, 1105];
export const [MASTER, STORYTELLER, GUARD] = [1109, 1110, 1111];
export const [COURIER, HERMIT, HUNTER, HERBALIST, SCOUT, KEEPER, PEDLAR] = [
  1201, 1202, 1203, 1204, 1205, 1206, 1207,
];
export const [MINER, SPIRIT] = [1301, 1302];
/** The child is afraid of the dark. */
export const [BOATMAN, XIAODIE] = [1108, 1112];
/** The seven, in the lamp's dream; some of them are in its cave, too. */
export const [YUE, LIU, YAN, SUN, SHI, LAN, QING] = [1401, 1402, 1403, 1404, 1405, 1406, 1407];
export const [YUE_IN_CAVE, LAN_IN_CAVE, LIU_IN_CAVE, XIAOMAN, SHI_IN_CAVE] = [1501, 1502, 1503, 1504, 1505];
