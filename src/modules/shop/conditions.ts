/** What the conditions of goods ask about. The client answers from its models, the realm from the character. */
export interface Customer {
  /** 1 on the server's first day. */
  readonly openDay: number;
  readonly level: number;
  readonly rebirth: number;
  isSystemOpen(systemId: number): boolean;
  /** Holds that guard anywhere, or is followed by it. */
  hasGuard(templateId: string): boolean;
  /** Any other condition, as all tables know it. */
  meets(code: string, param: string): boolean;
}

/** Each name with the group of values at its place. */
export function isOfferedTo(
  customer: Customer,
  conditions: readonly string[],
  conditionPars: readonly (readonly string[])[],
): boolean {
  return conditions.every((name, i) => {
    const [first = '', second = ''] = conditionPars[i] ?? [];
    const isWithin = (value: number) => value >= Number(first) && value <= (Number(second) || Infinity);
    switch (name) {
      case 'checkOpenTime':
      case 'checkOpenServerDay':
        return isWithin(customer.openDay);
      case 'checkLevel':
        return isWithin(customer.level);
      case 'checkZhuanShengLevel':
        return isWithin(customer.rebirth);
      case 'checkSystemOpen':
        return customer.isSystemOpen(Number(first));
      case 'checkGurad':
        return !customer.hasGuard(first);
      default:
        return !name || customer.meets(name, (conditionPars[i] ?? []).join());
    }
  });
}
