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

  open({ urlExibicaoBoleto, mensagem }: BankSlipInfo): void {
    if (webAddress(urlExibicaoBoleto)) this.browser.open(urlExibicaoBoleto!);
    else if (mensagem) void this.modals.openGenericMessage({ title: 'TEXT.ops', message: mensagem });
    else this.modals.openModalErro();
  }
}
