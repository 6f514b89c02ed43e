import { decisions as checkList } from '../check-list/decisions.ts';
import { decisions as commission } from '../commission/decisions.ts';
import { decisions as gift } from '../gift/decisions.ts';
import { decisions as medicalRecord } from '../medical-record/decisions.ts';
import { decisions as meeting } from '../meeting/decisions.ts';
import { decisions as partyPack } from '../party-pack/decisions.ts';
import { decisions as password } from '../password/decisions.ts';
import { decisions as paxRegistration } from '../pax-registration/decisions.ts';
import { decisions as payment } from '../payment/decisions.ts';
import { decisions as proposal } from '../proposal/decisions.ts';
import { decisions as register } from '../register/decisions.ts';
import { decisions as responsible } from '../responsible/decisions.ts';
import { decisions as roomList } from '../room-list/decisions.ts';
import { decisions as settings } from '../settings/decisions.ts';
import { decisions as shop } from '../shop/decisions.ts';
import { decisions as survey } from '../survey/decisions.ts';
import { decisions as teacher } from '../teacher/decisions.ts';
import { decisions as ticket } from '../ticket/decisions.ts';

/** Every tap that orders, pays, cancels, refunds, uploads or sends a record. Each family brings its rows. */
export const DECISIONS = {
  ...checkList,
  ...commission,
  ...gift,
  ...medicalRecord,
  ...meeting,
  ...partyPack,
  ...password,
  ...paxRegistration,
  ...payment,
  ...proposal,
  ...register,
  ...responsible,
  ...roomList,
  ...settings,
  ...shop,
  ...survey,
  ...teacher,
  ...ticket,
};
