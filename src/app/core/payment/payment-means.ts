/** What every checkout calls a way of paying, and its icon. */
export const PAYMENT_MEANS = {
  card: { name: 'Cartão de crédito', icon: 'creditCard' },
  slip: { name: 'Boleto', icon: 'ticket' },
  pix: { name: 'PIX', icon: 'pix' },
  agency: { name: 'Na agência', icon: 'agency' },
} as const;
