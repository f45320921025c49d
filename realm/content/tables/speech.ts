/** What people and monsters of the maps say when the player is near, by their role or kind. */
const lines: Record<string, readonly string[]> = {
  elder: ['西山镇虽小，规矩却不能坏。', '年轻人，出门莫忘带伤药。'],
  smith: ['打铁还需自身硬！', '好刀三分铁，七分火。'],
  armourBuyer: ['旧甲旧剑，有多少收多少！', '价钱公道，当面点清。'],
  treasurer: ['地下的东西，可比地上的多。', '就差半张图，半张！'],
  healer: ['伸手，老夫把把脉。', '小伤不治，大伤难医。'],
  apothecary: ['良药苦口，忍一忍便好。', '后山的灵芝又被人采光了。'],
  tailor: ['新到的蜀锦，摸摸看？', '走江湖也要穿得体面。'],
  warehouse: ['寄存行囊，分文不取。', '一件不少，您点点。'],
  shopkeeper: ['算盘一响，心里不慌。', '和气生财，和气生财。'],
  innkeeper: ['客官，里边请！', '桃花酿，今日刚开坛。'],
  stable: ['好马识途，也识主人。', '乖，再吃一口。'],
  pedlar: ['针头线脑，胭脂水粉！', '走南闯北，全凭两条腿。'],
  boatman: ['过河喽！', '水路比山路近得多。'],
  master: ['静能生慧，躁则生乱。', '心中有剑，手中无剑。'],
  storyteller: ['话说那日，黑云压城……', '欲知后事如何，且听下回分解！'],
  guard: ['站住，让我看看你的路引。', '夜里莫要出城。'],
  child: ['抓不到我，抓不到我！', '我长大了也要当大侠！'],
  courier: ['八百里加急，让一让！', '这封信总算送到了。'],
  hermit: ['采菊东篱下……', '你听，山在说话。'],
  treeKeeper: ['这棵树，比我爷爷的爷爷还老。', '轻些走，莫惊了树上的雀儿。'],
  hunter: ['小心脚下，我下了夹子。', '这几日狼叫得凶。'],
  herbalist: ['这味药，只在崖边长。', '别踩着我的苗！'],
  scout: ['前面有山贼的哨岗。', '嘘——小声些。'],
  miner: ['洞里有光，不是火光。', '再挖一锄，就一锄。'],
  spirit: ['三百年了，终于有人来。', '你可记得回去的路？'],
  bandit: ['此路是我开！', '留下买路钱！'],
  banditChief: ['小的们，给我上！', '敢闯我的山寨？'],
  ghost: ['还——我——命——来——', '好冷……'],
};

const kinds = Object.keys(lines);
/** How likely somebody speaks when it is his turn, and for how many milliseconds the words stay. */
const TALKS = ['2', '0.7', '5000'];

export const speechRows = Object.values(lines).flatMap((texts, kind) =>
  texts.map((typeinfo, i) => ({ id: (kind + 1) * 10 + i, typeid: kind + 1, typeinfo })),
);

/** The column of a person's or monster's row that lets him speak. */
export function speechOf(kind: string): string[] {
  const [by, chance, time] = TALKS;
  return kind in lines ? [by, String(kinds.indexOf(kind) + 1), chance, time] : [];
}
