/**
 * Holds the Portuguese texts around a party purchase as markup: the rules seeded into the
 * contents, the permissions to accept and the contract.
 */
export const RULES = {
  id: 11,
  titulo: 'Regras de compra',
  texto:
    '<h3>Quem pode entrar</h3><p>As festas são exclusivas para os passageiros da viagem. A entrada é feita com a pulseira, que é pessoal.</p><h3>Sem álcool</h3><p>Nenhuma festa serve bebida alcoólica. Os monitores acompanham a turma na ida, na festa e na volta ao hotel.</p><h3>Pagamento</h3><ul><li>O preço é o do lote em vigor no dia do pedido.</li><li>A vaga só fica garantida com o pagamento confirmado.</li></ul>',
};

export const PERMISSIONS = [
  { id: 7001, permissao: 'Confirmo que <b>@PASSAGEIRO</b> tem autorização do responsável para participar das festas.' },
  { id: 7002, permissao: 'Li e aceito as <b>regras de compra</b>.' },
];

/**
 * Both arguments go into the markup unchanged, so a caller must escape a name beforehand.
 */
export const contractText = (passenger: string, destination: string): string =>
  `<h3>Termo de aquisição de festas e opcionais</h3><p>A Tavrin vende a ${passenger} os ingressos e opcionais escolhidos para a viagem a ${destination}.</p><ol><li>Os ingressos são pessoais e valem apenas durante a viagem.</li><li>O pedido pode ser cancelado sem custo em até 7 dias.</li><li>Se uma festa não acontecer, o valor pago por ela é devolvido.</li><li>Datas e locais podem mudar por causa do tempo ou da segurança.</li></ol>`;
