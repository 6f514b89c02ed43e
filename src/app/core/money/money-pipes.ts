import { Pipe, PipeTransform } from '@angular/core';
import { Centavos, MoneyStyle, Reais, Sent, formatCentavos, formatReais } from './money';

/** Prints an amount that is counted in centavos: 123450 is `R$ 1.234,50`. */
@Pipe({ name: 'centavos' })
export class CentavosPipe implements PipeTransform {
  transform(amount: Sent<Centavos>, style?: MoneyStyle): string {
    return formatCentavos(amount, style);
  }
}

/** Prints an amount that is counted in reais: 1234.5 is `R$ 1.234,50`. */
@Pipe({ name: 'reais' })
export class ReaisPipe implements PipeTransform {
  transform(amount: Sent<Reais>, style?: MoneyStyle): string {
    return formatReais(amount, style);
  }
}
