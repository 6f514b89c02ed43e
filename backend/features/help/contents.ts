/*
 * Answers a request for one of four information pages: packing, the destination, safety and
 * testimonials. The pages are built anew for each request, because their pictures and the video
 * need addresses made by the call, and the second also depends on the destination. The route then
 * picks one by its number and returns it in a list, as a page made of a title and blocks.
 */
import { type Scene, picturePath } from '../../files/paths.ts';
import type { Call, Services } from '../../http/service.ts';
import { DIGITS } from '../../http/shapes.ts';
import { PORTO } from '../../world/trips.ts';
import { destinations } from './questions.ts';

export function contentRoutes({ Tormi }: Services): void {
  Tormi.get('/tavrin/conteudo/:id', { auth: 'service', query: { 'viagemId?': DIGITS } }, (call) => {
    // Number 1 is index 0 and 4 is index 3; 0 or 5 finds nothing and gives an empty list.
    const content = contents(call, Tormi.prefix)[call.number('id') - 1];
    return content ? [content] : [];
  });
}

/** Numbered from 1. Only the second depends on the destination, whose id comes as `viagemId`. */
function contents(call: Call, prefix: string) {
  // The height is the same for all pictures here; the variant tells apart those that use the same
  // scene.
  const picture = (scene: Scene, variant = 0): string => call.url(picturePath(scene, { variant, height: 480 }));
  // The query's viagemId is compared with destinoId, not with a trip's id. Without a match the
  // second page falls back to a general title and the video of PORTO, so a missing or unknown
  // destination still gets a full page.
  const trip = destinations(call.state).find(({ destinoId }) => destinoId === call.number('viagemId'));
  // The order is the numbering: a page put in between would shift the numbers of those after it,
  // so new ones belong at the end. Blocks may leave out the icon, pictures or video; those marked
  // depoimento carry a name and a role in place of a title.
  return [
    {
      titulo: 'O que levar',
      conteudo: [
        {
          icon: picture('beach', 3),
          title: 'Na mochila',
          texto:
            'Documento original com foto\nVoucher da viagem\nCelular e carregador\nRemédios de uso contínuo, com a receita',
        },
        {
          title: 'Na mala',
          texto:
            'Roupas para o dia e para as festas, um agasalho, calçado confortável e protetor solar. Ponha o seu nome na mala.',
        },
        { title: 'O que fica em casa', texto: 'Joias, objetos de valor e bebidas alcoólicas.' },
      ],
    },
    {
      titulo: trip?.destino ?? 'Conheça o destino',
      conteudo: [
        {
          icon: picture('sunset'),
          title: 'A semana que a turma esperou',
          texto: 'Passeios de dia, festas à noite e os amigos por perto o tempo todo.',
        },
        {
          title: 'Veja como é',
          video: call.url(`${prefix}/apresentacoes/${trip?.id ?? PORTO}/video`),
          texto: 'Um pouco da última temporada.',
        },
        {
          title: 'Um dia diferente do outro',
          texto: 'A programação completa aparece no app antes do embarque.',
          imgs: (['beach', 'mountains', 'party'] as const).map((scene) => ({ img: picture(scene, 1) })),
        },
      ],
    },
    {
      titulo: 'Segurança',
      conteudo: [
        {
          icon: picture('mountains', 2),
          title: 'Monitores dia e noite',
          texto: 'Cada turma tem os seus monitores, treinados em primeiros socorros.',
        },
        {
          title: 'Acesso controlado',
          texto: 'O QR Code de cada passageiro é lido na entrada e na saída de todas as atividades.',
        },
        { title: 'Equipe médica', texto: 'Fica de plantão no hotel e conhece a ficha médica de cada passageiro.' },
      ],
    },
    {
      titulo: 'Depoimentos',
      conteudo: [
        {
          depoimento: true,
          icon: picture('sunset', 4),
          texto: '“Foi a melhor semana do colégio. Voltamos mais amigos do que fomos.”',
          nome: 'Júlia Andrade',
          cargo: 'Formanda do 3º ano',
        },
        {
          depoimento: true,
          icon: picture('beach', 5),
          texto: '“Acompanhei tudo pelo app e dormi tranquila todas as noites.”',
          nome: 'Cláudia Menezes',
          cargo: 'Mãe de passageiro',
        },
      ],
    },
  ];
}
