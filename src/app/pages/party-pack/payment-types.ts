/** `pagamentoTipoId` of a party order. */
export const PartyPaymentType = { CARD: 392, SLIP: 18, PIX: 1505 } as const;
