import type { MeetingInfo } from '../../core/menu/menu-records';

export function canEnter(meeting: MeetingInfo | undefined): boolean {
  return Number(meeting?.reuniaoVirtural?.it_status) === 1;
}

/** Without a count of days it may be. */
export function isToday(meeting: MeetingInfo | undefined): boolean {
  return Number(meeting?.dias ?? 0) <= 0;
}

/** What the frame shows: the meeting's page, asked for with a background of its own. */
export function videoLink(meeting: MeetingInfo | undefined): string | undefined {
  const address = meeting?.reuniaoVirtural?.vc_url_digital;
  return address ? `${address}${address.includes('?') ? '&' : '?'}transparent=0` : undefined;
}
