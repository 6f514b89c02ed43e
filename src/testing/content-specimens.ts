/*
 * Shows the display pieces with fixed contents and opens three overlays through ModalInjectable: a
 * form page, a dialog and an action sheet. The dialog and the sheet both write what they resolve
 * to into one signal, which the output element prints, so a choice can be read from the page. The
 * form page shows its own result and hands nothing back here. The video frame gets an address that
 * it refuses, which brings up its fallback text.
 */
import { Component, inject, signal } from '@angular/core';
import { ModalInjectable } from '../app/core/feedback/modal-injectable';
import { EmptyState } from '../app/shared/components/empty-state';
import { NoticeBox } from '../app/shared/components/notice-box';
import { ResultScreen } from '../app/shared/components/result-screen';
import { ServerMarkup } from '../app/shared/components/server-markup';
import { StatusBadge } from '../app/shared/components/status-badge';
import { ValueLine } from '../app/shared/components/value-line';
import { VideoFrame } from '../app/shared/components/video-frame';
import { FormSpecimens } from './form-specimens';

/** The pieces that show something, and the dialogs. */
@Component({
  selector: 'content-specimens',
  imports: [EmptyState, NoticeBox, ResultScreen, ServerMarkup, StatusBadge, ValueLine, VideoFrame],
  host: { class: 'stack' },
  template: `
    <section class="card stack">
      <value-line label="Passageira">Maria Eduarda Nascimento de Albuquerque Vasconcelos</value-line>
      <value-line label="Entrada"><status-badge tone="ok">Paga</status-badge></value-line>
      <value-line label="Parcela 1"><status-badge tone="bad">Vencida</status-badge></value-line>
      <value-line label="Parcela 2"><status-badge tone="waiting">Em aberto</status-badge></value-line>
      <value-line label="Parcela 3"><status-badge>A vencer</status-badge></value-line>
      <value-line label="Total" [total]="true">R$ 987.654,32</value-line>
    </section>
    <notice-box>O boleto chega também por e-mail.</notice-box>
    <notice-box tone="waiting">O banco leva até três dias úteis para confirmar o pagamento.</notice-box>
    <server-markup [html]="markup" />
    <video-frame url="javascript:alert(1)" />
    <empty-state text="Você ainda não fez nenhum pedido." />
    <result-screen heading="Enviado!">
      <p>Se houver alguma pendência, vamos te avisar.</p>
      <button class="button" type="button" (click)="openForm()">Abrir formulário</button>
      <button class="button outlined" type="button" (click)="openDialog()">Abrir diálogo</button>
      <button class="button outlined" type="button" (click)="openActions()">Abrir ações</button>
    </result-screen>
    <output>{{ answer() }}</output>
  `,
})
export class ContentSpecimens {
  private readonly modals = inject(ModalInjectable);

  /**
   * Undefined until an overlay has answered, which the template prints as empty text.
   */
  protected readonly answer = signal<string | undefined>(undefined);
  /**
   * Each part puts a different demand on server-markup: an inline handler that would set the
   * document's title to "run" if it were kept and clicked, a relative link, a phone link with its
   * scheme in capitals, and an image declared 1200 wide. The last table cell repeats "Luau" 20
   * times, which makes 80 characters without a place to break.
   */
  protected readonly markup = `
    <h2>Regras</h2><p>Leia o <a href="https://example.com/regras"><b>regulamento</b></a>.</p>
    <p onclick="document.title = 'run'">Veja o <a href="outra-pagina">anexo</a>.</p>
    <p>Dúvidas: <a href="mailto:sac@example.com">e-mail</a>, <a href="TEL:+551130001234">telefone</a>,
    <a href="sms:+551130001234">mensagem</a>.</p>
    <ul><li>Documento com foto</li><li>Autorização</li></ul>
    <img src="assets/images/welcome-1.svg" width="1200" height="900" alt="">
    <table width="900"><tr><th>Dia</th><th>Festa</th></tr><tr><td nowrap>Segunda</td><td>${'Luau'.repeat(20)}</td></tr></table>`;

  protected openForm(): void {
    // Not awaited, as nothing here depends on when the form closes; void marks that as intended.
    void this.modals.presentComponent(FormSpecimens);
  }

  protected async openDialog(): Promise<void> {
    // The paragraphs come in both shapes, a string with markup in it and an object with strong
    // text. Values differ from their labels in case, so the output tells them apart: pressing
    // "Sim" has to print "sim".
    const answer = await this.modals.openDialog({
      title: 'A imagem está legível?',
      picture: { url: 'assets/images/welcome-2.svg', alt: 'Documento' },
      paragraphs: ['Confira o <b>nome</b>.', { strong: 'Deseja continuar?' }],
      options: [
        { text: 'Sim', value: 'sim' },
        { text: 'Não', value: 'não' },
      ],
    });
    // Runs once the dialog has settled and replaces whatever an earlier dialog or action sheet
    // left.
    this.answer.set(answer);
  }

  protected async openActions(): Promise<void> {
    // Label and value differ here too: "Usar a câmera" is shown, "câmera" is the answer.
    const options = [{ text: 'Usar a câmera', icon: 'camera', value: 'câmera' }];
    this.answer.set(await this.modals.openActionSheet({ title: 'Alterar foto', options }));
  }
}
