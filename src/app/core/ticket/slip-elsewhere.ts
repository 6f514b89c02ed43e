import { Injectable, inject } from '@angular/core';
import { InappBrowserPlugin } from '../device/inapp-browser-plugin';
import { webAddress } from '../device/web-address';
import { ModalInjectable } from '../feedback/modal-injectable';
import { BankSlipInfo } from './ticket-records';

/** For a slip without details to show: only the bank has it, or there is a reason why there is none yet. */
@Injectable({ providedIn: 'root' })
export class SlipElsewhere {
  private readonly browser = inject(InappBrowserPlugin);
  private readonly modals = inject(ModalInjectable);

  open(info: BankSlipInfo): void {
    if (!this.openIfAny(info)) this.modals.openModalErro();
  }

  /** False when there is neither an address nor a reason: what details came are all there is to show. */
  openIfAny({ urlExibicaoBoleto, mensagem }: BankSlipInfo): boolean {
    if (webAddress(urlExibicaoBoleto)) this.browser.open(urlExibicaoBoleto!);
    else if (mensagem) void this.modals.openGenericMessage({ title: 'TEXT.ops', message: mensagem });
    else return false;
    return true;
  }
}
