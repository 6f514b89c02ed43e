const FORMER_NAMES = new Map([
  ['PropostaPage', 'ProposalPage'],
  ['ComissaoPage', 'MyGroupPage'],
  ['MinhaViagemPage', 'NewMenuPage'],
  ['PgcPage', 'ProposalPage'],
]);

/** The page that a message means: the server still calls some by the names of earlier versions. */
export function presentPageName(name: string): string {
  return FORMER_NAMES.get(name) ?? name;
}
