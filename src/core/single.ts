type Class<T> = new () => T;

const instances = new Map<Class<unknown>, unknown>();

/**
 * The one instance of a class, made on first use:
 *
 *     static get instance() { return single(EmailProxy); }
 *
 * The class extends `Single`, so that nobody makes a second one by hand.
 */
export function single<T>(type: Class<T>): T {
  let instance = instances.get(type) as T | undefined;
  if (!instance) {
    instance = new type();
    instances.set(type, instance);
  }
  return instance;
}

export abstract class Single {
  constructor() {
    const type = new.target as unknown as Class<unknown>;
    if (instances.has(type)) throw `${type.name} can only be one！`;
    // Registered before the subclass's own constructor goes on: code it calls may ask for the instance.
    instances.set(type, this);
  }
}
