import { saidNo } from '../http/answers';
import { HttpFailure } from '../http/http-interceptor';
import { KitAnswer, KitProduct } from './kit-records';

/** The pages that show an answer of the kit services: the orders, the size table, the form. */
export type KitPage = 'GiftMyOrderListPage' | 'GiftImagesSlideItensPage' | 'GiftOrderPage';

/** Whether any product has a size table. */
export function validBag(produtos: readonly KitProduct[] = []): boolean {
  return produtos.some(({ opcoes }) => opcoes?.some(({ urls }) => urls?.some(({ funcao }) => funcao === 'T')));
}

/** The page that shows an answer, where `wanted` was asked for. None when it has nothing to show. */
export function kitPage({ data }: KitAnswer, wanted: KitPage): KitPage | undefined {
  if (wanted === 'GiftMyOrderListPage') return data?.pedidos || data?.produtos ? wanted : undefined;
  if (!data?.produtos?.length) return undefined;
  return validBag(data.produtos) ? wanted : 'GiftOrderPage';
}

/** A list that was refused, in the words for people: those inside its `errors` may be a code. */
export function inWords(failure: unknown): unknown {
  const message = saidNo(failure) && (failure.body as KitAnswer).message;
  return message ? new HttpFailure(200, { error: { message } }) : failure;
}
