import { Pipe, PipeTransform, inject } from '@angular/core';
import { Texts } from '../../core/text/texts';

/** Makes the label of a field from its text: "e-mail" becomes "E-mail", or "E-mail do passageiro"; "cep" becomes "CEP". */
@Pipe({ name: 'caption', pure: false })
export class CaptionPipe implements PipeTransform {
  private readonly texts = inject(Texts);

  transform(key: string, ofPassenger = false): string {
    const text = this.texts.of(key) + (ofPassenger ? ` ${this.texts.of('PLACEHOLDERS.paxComplement')}` : '');
    return text.replace(/\b(cep|ddd)\b|^./g, (letters) => letters.toUpperCase());
  }
}
