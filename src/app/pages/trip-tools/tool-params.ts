import { MenuParams } from '../../core/menu/menu-records';

/** The menu's parameters, with those that only the tools of the trip read. */
export interface ToolParams extends MenuParams {
  destinoId?: number;
  hotelId?: number;
  /** The day of departure. */
  dataProposta?: string;
  /** Addresses of the countdown's pictures. */
  diasViagem?: { banner?: string; icon?: string };
  /** The countdown was opened from a message. */
  push?: unknown;
}
