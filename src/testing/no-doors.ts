/** Stands for doors.ts in a build for real services. */
export function openDoors(): void {
  // Nothing is opened.
}
