/*
 * Serves longer texts by their number and brings in the two legal ones. The seed puts them into
 * state.contents, and the route reads from that table alone, so texts added there by other
 * features are served the same way.
 */
import type { Feature } from '../../feature.ts';
import type { Content } from '../../world/state.ts';
import { add, lookUp } from '../../world/table.ts';

const LEGAL: Content[] = [
  {
    id: 8,
    titulo: 'Política de Privacidade',
    texto:
      '<p>Usamos os dados do passageiro e do responsável para organizar a viagem: inscrição, pagamento, hospedagem e segurança.</p><h3>Quem vê os dados</h3><p>A equipe da operadora e, no destino, os monitores da turma. Não vendemos dados a ninguém.</p><h3>Seus direitos</h3><p>Você pode pedir uma cópia, a correção ou a exclusão dos dados a qualquer momento pelo atendimento.</p>',
  },
  {
    id: 9,
    titulo: 'Termos de uso',
    texto:
      '<p>Este aplicativo acompanha a viagem de formatura da sua turma. Ao criar uma conta você confirma que os dados informados são verdadeiros.</p><h3>Menores de idade</h3><p>A compra da viagem é feita pelo responsável legal, que também assina o contrato.</p><h3>Sua senha</h3><p>A senha é pessoal. A operadora nunca a pede por telefone ou mensagem.</p>',
  },
];

/** Texts kept by number. Any feature's seed adds its own to `state.contents`. */
export const content: Feature = {
  seed(state) {
    // A copy goes into the table, so a change to the state cannot reach the shared constant.
    for (const text of LEGAL) add(state.contents, { ...text });
  },
  routes({ Tormi }) {
    Tormi.get('/conteudo/:id', { auth: 'service' }, (call) => {
      const text = lookUp(call.state.contents, call.text('id'));
      // The answer is a list of one text, or an empty list for an unknown number.
      return text ? [text] : [];
    });
  },
};
