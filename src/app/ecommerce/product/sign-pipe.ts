/*
 * Gives the sign to print before an amount; zero gets a plus.
 */
import { Pipe, PipeTransform } from '@angular/core';

@Pipe({ name: 'sign' })
export class SignPipe implements PipeTransform {
  transform(amount: number): '+' | '-' {
    return amount >= 0 ? '+' : '-';
  }
}
