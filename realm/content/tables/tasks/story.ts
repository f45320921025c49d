// The main line. The seal of the cave has been robbed of its lamp's heart, and the land shakes.
import { equipId } from '../rows/equipment';
import type { gatherables } from './gatherables';

export interface Step {
  title: string;
  /** Who takes it in, and what he says then. Without one of the three goals below, it is enough to go to him. */
  to: number;
  talk: string;
  /** A monster's name, and how many. */
  kill?: [name: string, count: number];
  gather?: [what: keyof typeof gatherables, count: number];
  /** A level, and the monster that is suggested for it. */
  reach?: [lv: number, prey: string];
  /** The level to which its experience carries who has done nothing else. */
  lv: number;
  /** Two at most: the dialogue shows three rewards. */
  items?: [id: string, count: number][];
  /** The chapter that begins with it, from 1. */
  chapter?: number;
  /** The way is long: the player is offered a teleport. */
  isFar?: true;
}

/** The weapon and armour of a tier, for whoever opens it. */
export const armsBox = (tier: number) => `I031000${tier}`;

/** The book of the skill in a slot, likewise. */
export const bookCase = (slot: number) => `I031010${slot}`;

const places = { helmet: 2, necklace: 4, bracer: 5, cloak: 6, legs: 7, ring: 8, belt: 9, boots: 10 };
const gear = (place: keyof typeof places, tier: number): [string, number] => [
  equipId(0, places[place], tier),
  1,
];

const [ELDER, SMITH, APOTHECARY, MERCHANT] = [1101, 1102, 1103, 1105];
const [COURIER, HERMIT, HUNTER, HERBALIST, SCOUT, KEEPER, PEDLAR] = [
  1201, 1202, 1203, 1204, 1205, 1206, 1207,
];
const [MINER, SPIRIT] = [1301, 1302];

export const story: Step[] = [
  {
    title: '初入西山',
    to: ELDER,
    talk: '少侠来得正好。近来夜夜地动，山里的野兽都发了狂，连驿道也断了。镇上的青壮走不开，此事只好托付于你。先去药铺找白芷，备些伤药。',
    lv: 2,
    items: [['I0300001', 1]],
  },
  {
    title: '有备无患',
    to: APOTHECARY,
    talk: '这几瓶金创药你带上。铺里的药快见底了，我师妹青禾去青野采药，三天没有音信……你若遇见她，替我照应一二。',
    lv: 3,
    items: [['I0100001', 20]],
    chapter: 1,
  },
  {
    title: '炉火正红',
    to: SMITH,
    talk: '就这一身行头，也敢出镇？我这炉铁离不得人，西边那口兵器箱里有些护具，你自己去翻。',
    lv: 4,
  },
  {
    title: '披挂上身',
    gather: ['armoury', 1],
    to: SMITH,
    talk: '嗯，大小正合适。东街的金掌柜丢了一批货，急得嘴上起泡。你出镇正好路过，去问问他。',
    lv: 5,
    items: [gear('helmet', 0), gear('boots', 0)],
  },
  {
    title: '掌柜的心事',
    to: MERCHANT,
    talk: '货丢了是小事，押货的阿福也没回来！那孩子跟了我六年。驿卒孙七就在镇外，兴许见过他。',
    lv: 6,
    items: [['I0102004', 1]],
  },
  {
    title: '驿道受阻',
    to: COURIER,
    talk: '阿福？五天前往东去了。不是我不肯带路，南边那群野猪见人就拱，我的马都惊跑了两匹。',
    lv: 7,
    chapter: 2,
  },
  {
    title: '横冲直撞',
    kill: ['野猪', 4],
    to: COURIER,
    talk: '好身手！这些畜生从前只在深山，不知被什么撵了出来。对了，北坡有个采药的姑娘，像是崴了脚。',
    lv: 8,
    items: [gear('belt', 0), [bookCase(2), 1]],
  },
  {
    title: '北坡药香',
    to: HERBALIST,
    talk: '是师姐让你来的？我躲狼时划伤了腿，走不得路。路边那种结红果的就是止血草，劳你采三株来。',
    lv: 9,
  },
  {
    title: '草木有情',
    gather: ['herb', 3],
    to: HERBALIST,
    talk: '血止住了，多谢。这只匣子是爹留下的，我不会武，送你正好。猎户周大哥替我引开了狼群，你快去帮他！',
    lv: 10,
    items: [[armsBox(1), 1]],
  },
  {
    title: '猎户周莽',
    to: HUNTER,
    talk: '那丫头没事就好。我的箭射光了，狼还剩一大群，就聚在东北的林子里。敢不敢替我走一趟？',
    lv: 11,
    items: [gear('bracer', 1)],
  },
  {
    title: '灰狼成群',
    kill: ['灰狼', 6],
    to: HUNTER,
    talk: '怪了，狼毛里全是发亮的石粉。我打了二十年猎也没见过。南边住着位墨翁，读的书多，你拿去问他。',
    lv: 13,
    items: [gear('necklace', 1), ['I0200001', 5]],
  },
  {
    title: '林下问隐',
    to: HERMIT,
    talk: '这是镇灵晶的碎屑，只有幽洞才有。三百年前，先人在洞中封住石王，又在青野栽下一棵树，与封印同枯同荣。如今群蛇正啃它的根，快去！',
    lv: 14,
    items: [gear('ring', 1)],
  },
  {
    title: '古树将枯',
    kill: ['草花蛇', 6],
    to: KEEPER,
    talk: '蛇是除了，叶子却还在落。病根不在这里，是有人取走了镇洞的灯心。前路凶险，你火候还差一分，再历练历练。',
    lv: 15.5,
    items: [gear('cloak', 1), gear('helmet', 1)],
  },
  {
    title: '更进一步',
    reach: [16, '草花蛇'],
    to: KEEPER,
    talk: '气沉了，步子也稳了。上个月有伙人抬着箱子从幽洞方向下来，探路的燕三一直盯着他们，去东边找他吧。',
    lv: 17,
    items: [
      [bookCase(3), 1],
      ['I0100005', 5],
    ],
  },
  {
    title: '探路之人',
    to: SCOUT,
    talk: '是黑风寨干的。寨主得了颗夜里放光的珠子，连他养的狼都红了眼。想摸进寨子，得先拔掉这些活哨。',
    lv: 18,
    items: [gear('boots', 1)],
  },
  {
    title: '赤瞳夜哨',
    kill: ['赤瞳狼', 6],
    to: SCOUT,
    talk: '路通了。这副兵甲是我从他们库里顺出来的，你穿上。寨门西边绑着个货郎，我去断后，你去救人！',
    lv: 20,
    items: [[armsBox(2), 1]],
  },
  {
    title: '夜闯黑风寨',
    kill: ['黑风山贼', 8],
    to: PEDLAR,
    talk: '是掌柜让你来找我的？呜……我就知道他不会不管我。恩公，货还堆在寨门口，那可是半个镇子过冬的指望。',
    lv: 21,
    items: [gear('belt', 2), gear('legs', 2)],
  },
  {
    title: '物归原主',
    gather: ['goods', 3],
    to: PEDLAR,
    talk: '一箱不少！你问那颗珠子？寨主贴身揣着呢。自打得了它，他就整夜整夜地说胡话，力气却大得吓人。',
    lv: 22,
    items: [['I0102004', 3], gear('bracer', 2)],
  },
  {
    title: '寨主伏诛',
    kill: ['黑风寨主', 1],
    to: PEDLAR,
    talk: '这就是灯心？还是温的。货我自己送回镇上，恩公快去幽洞吧，方才地又晃了，比哪一回都厉害。',
    lv: 24,
    items: [['I0300002', 2], gear('necklace', 2)],
  },
  {
    title: '幽洞深深',
    to: MINER,
    talk: '都怪我贪那十两银子，给山贼带了路……你要把灯心送回去？好，老鲁豁出去了。先得赶走前头那群蝙蝠。',
    lv: 25,
    items: [gear('ring', 2)],
    chapter: 3,
    isFar: true,
  },
  {
    title: '暗处的翅膀',
    kill: ['洞穴蝠', 8],
    to: MINER,
    talk: '光有灯心点不着灯，还得拿镇灵晶当灯油。我这双手抖得握不住镐，你来凿，挑最亮的，三块就够。',
    lv: 27,
    items: [gear('helmet', 2), [bookCase(4), 1]],
  },
  {
    title: '凿石取光',
    gather: ['crystal', 3],
    to: MINER,
    talk: '成色十足。往里走，石台上有位守灯的姑娘。我爷爷下矿那会儿她就在了，模样一点没变。你见了别怕。',
    lv: 28,
    items: [
      ['I0200004', 1],
      ['I0100005', 10],
    ],
  },
  {
    title: '守灯的人',
    to: SPIRIT,
    talk: '当年七人入洞，我留下来守这盏灯。这副兵甲是故人所遗，今日交给你。灯灭之后，亡魂不得安息，请先送他们一程。',
    lv: 30,
    items: [[armsBox(3), 1]],
  },
  {
    title: '魂兮归去',
    kill: ['幽魂', 6],
    to: SPIRIT,
    talk: '他们走得很安静，多谢你。灯已重燃，可石王已经醒了一半。封门的石卫如今只听它的号令，唯有打碎它们。',
    lv: 32,
    items: [gear('necklace', 3), gear('ring', 3)],
  },
  {
    title: '破门',
    kill: ['封门石卫', 6],
    to: SPIRIT,
    talk: '门开了。记住，它举臂蓄力之时，脚下会泛起红光，切莫硬接。我以灯火缚住它的元神，余下的就看你了。',
    lv: 35,
    items: [gear('bracer', 3), ['I0100005', 10]],
  },
  {
    title: '镇洞石王',
    kill: ['镇洞石王', 1],
    to: SPIRIT,
    talk: '它睡了，这一觉会很长。我？我还要守灯。你回镇上时，替我看一眼那棵树吧，那是我亲手栽的。',
    lv: 38,
    items: [['I0300003', 1], gear('cloak', 3)],
  },
  {
    title: '西山月明',
    to: ELDER,
    talk: '昨夜全镇睡了个安稳觉，今早有人来报，老树发了新芽。少侠，西山永远给你留着一盏灯。只是天下之大，你的江湖才刚刚开始。',
    lv: 40,
    items: [
      [armsBox(4), 1],
      ['I0102004', 10],
    ],
    isFar: true,
  },
];

/** The id of the main task with that title, for the rows of other features: `task: mainTask('灰狼成群')`. */
export function mainTask(title: string): string {
  const place = story.findIndex((step) => step.title === title);
  if (place < 0) throw new Error(`There is no main task "${title}"`);
  return String(10001 + place);
}
