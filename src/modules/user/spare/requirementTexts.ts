// What stands beside a requirement of a table ("checkVipLevel", 5): the player's own value, and the required one.
import { contributions } from '../../../core/contributions';
import { Global } from '../../../core/Global';

/** How a feature tells of a code that it knows. */
interface RequirementText {
  /** What the player has of it. */
  held(): string | number;
  /** A required value. */
  asked(value: string | number): string;
}

declare module '../../../core/contributions' {
  interface Contributions {
    /** By the tables' codes. */
    requirementTexts: Record<string, RequirementText>;
  }
}

const level: RequirementText = {
  held: () => Global.model.user.roleLvStr,
  asked: (value) => Global.model.user.getRoleLvStrByLv(Number(value)),
};

const texts: Record<string, RequirementText | undefined> = {
  checkLv: level,
  checkLevel: level,
  checkVipLevel: { held: () => String(Global.model.user.data.vipLv ?? 0), asked: String },
  checkYaoTaLv: { held: () => String(Global.model.user.userData?.fuwentaMaxIndex ?? 0), asked: String },
};

const textOf = (code: string) => texts[code] ?? contributions.requirementTexts?.[code];

export const getCurValueByMagicType = (code: string) => textOf(code)?.held() ?? '';

export const getNameByMagicType = (code: string, value: string | number) => textOf(code)?.asked(value) ?? '';

/** The items among costs or rewards, as pairs of id and count. */
export function getItemArrByAttAndPar(codes: readonly string[], params: readonly string[]) {
  return codes.flatMap((code, i): [id: string, count: string][] => {
    if (code === 'e_AddMoney' || code === 'consumBindMoney') return [[Global.model.props.coin_id, params[i]]];
    const [id, count] = params[i].split(',');
    return code === 'e_AddItem' || code === 'consumItem' ? [[id, count]] : [];
  });
}
