/**
 * A facility of the device that did not do what it was asked. It carries no text: the plugins' English ones must not
 * reach a screen. `permission` says that the person has refused the app this facility.
 */
export class DeviceFailure {
  constructor(
    readonly permission: boolean,
    readonly cause?: unknown,
  ) {}
}

/** The person closed the camera or the scanner without a result. */
export class Cancelled extends Error {
  constructor() {
    super('No Image Selected');
  }
}

export function isCancelled(failure: unknown): boolean {
  return failure instanceof Cancelled;
}
