/*
 * Turns a trip into what the presentation pages show: the template of the offer, the blocks of the
 * older page, a drawing of the destination's name and a small page of moving pictures. Apart from
 * the drawing, the texts come from destinationOf, so an edit in records.ts reaches them all. The
 * functions store nothing and build their result anew at each call. In reading.ts olderProposal
 * decides between blocks and offer, and the drawing and the moving pictures are served at the
 * addresses that the offer carries.
 */
import { type PictureOptions, type Scene, picturePath } from '../../files/paths.ts';
import type { Trip } from '../../world/state.ts';
import type { StoredFile } from '../../world/world.ts';
import { destinationOf, periodOf } from './records.ts';

// Paths in a presentation count from its bucket, which here is the stand-in's own root.
const picture = (scene: Scene, options: PictureOptions): string => picturePath(scene, options).slice(1);
/**
 * Has no slash in front, for the same reason as picture.
 */
const icon = (name: string): string => `assets/icons/${name}.svg`;
/**
 * Variants count up from first: a start of 5 with two texts gives 5 and 6. The starts matter where
 * cover and scene are the same, as for Gramado: background 3, header 2, hotel 5 and 6 and outings
 * 7 to 9 never use one number twice.
 */
const gallery = (scene: Scene, first: number, alts: string[]) =>
  alts.map((alt, index) => ({ url: picture(scene, { variant: first + index }), alt }));

/** The one template of the trip offer. `files` is the path of the trip's own lettering and video. */
export function offerTemplate(trip: Trip, files: string, video: string) {
  const { destino, subtitulo, nights, airport, cover, scene, hotel, outings, parties } = destinationOf(trip);
  // Drops the first character of files, which must therefore be a slash, so that the path counts
  // from the bucket. The alt text carries the name for those who cannot see the drawing.
  const lettering = { url: `${files.slice(1)}/letreiro.svg`, alt: destino };
  // The subtitle comes last because it has a default, and just the hotel passes one. The slides
  // differ in shape, from images with a list to the empty object of the transport.
  const item = (title: string, name: string, text: string, slides: object, subtitle = '') => ({
    title,
    accordionIcon: { icon: icon(name), alt: '' },
    text,
    subtitle,
    slides,
  });
  // Pictures stay relative to the bucket, but video is passed on as it came, a full address made
  // by reading.ts. A destination without an airport, such as Florianópolis, gets the van icon and
  // the coach text in the transport item.
  return {
    background: picture(cover, { variant: 3, width: 600, height: 1200 }),
    logo: { ...lettering, subtitle: `<b>${trip.turma}</b>, chegou a vez de vocês.<br>${subtitulo}.` },
    backgroundHeader: picture(scene, { variant: 2, width: 800, height: 800 }),
    header: { ...lettering, subtitle: `<b>${nights} noites</b> · ${periodOf(trip)}<br>${trip.colegio}` },
    title: trip.upgrade ? 'Upgrade: quarto de frente para o mar' : 'A viagem que a turma vai contar para sempre',
    video,
    proposalList: [
      item('Festas', 'mirrorBall', 'Noites temáticas só para formandos, sem álcool e com transporte de ida e volta.', {
        images: gallery('party', 1, parties),
        list: parties,
      }),
      item(
        'Hospedagem',
        'bed',
        `${nights} noites em quartos divididos com os seus amigos.`,
        {
          images: gallery(cover, 5, ['Vista do hotel', 'Fim de tarde no hotel']),
          list: ['Café da manhã, almoço e jantar', 'Piscina e área de jogos'],
        },
        `<b>${hotel}</b>`,
      ),
      item('Passeios', 'coconut', 'Um programa diferente a cada dia, sempre com a turma toda.', {
        images: gallery(scene, 7, outings),
        list: outings,
      }),
      item(
        'Transporte',
        airport ? 'airplane' : 'van',
        airport
          ? `Voo de ida e volta saindo de ${airport}, com todos os traslados.`
          : 'Ônibus leito saindo da porta do colégio.',
        {},
      ),
      item('Segurança', 'medkit', 'Para a família ficar tranquila do embarque à volta.', {
        images: [],
        list: ['Monitores <b>24 horas</b>', 'Equipe médica no hotel', 'Seguro viagem incluído'],
      }),
    ],
  };
}

/** The same trip for the older page: one block of each kind. */
export function olderBlocks(trip: Trip) {
  const { destino, subtitulo, nights, cover, scene, hotel, outings, parties } = destinationOf(trip);
  // Both opening slides share the class, the school and the period; picture and headline are what
  // differs.
  const opening = (variant: number, of: Scene, titulo: string) => ({
    imagem: picture(of, { variant }),
    titulo,
    subtitulo: `<b>${trip.turma}</b> · ${trip.colegio}`,
    apoio: subtitulo,
    periodo: periodOf(trip),
  });
  // The value of template tells the blocks apart and decides which other fields a block has. The
  // party programme lists all parties, while the picture list takes the first two: for Porto
  // Seguro, two of four.
  return [
    { template: 'full-slide', itens: [opening(3, cover, destino), opening(4, scene, `${nights} noites com a turma`)] },
    {
      template: 'lista-icones',
      titulo: 'O que está incluído',
      texto: 'Do embarque à volta',
      itens: [
        { tamanho: 'pequeno', imagem: icon('bed'), titulo: 'Hospedagem', texto: hotel },
        { tamanho: 'pequeno', imagem: icon('cutlery'), titulo: '', texto: 'Pensão completa' },
        { tamanho: 'grande', imagem: icon('group'), texto: 'Monitores com a turma 24 horas por dia' },
      ],
    },
    { template: 'slide', itens: outings.map((title, variant) => ({ imagem: picture(scene, { variant, title }) })) },
    { template: 'programacao', titulo: 'Programação de festas', itens: parties.map((texto) => ({ texto })) },
    {
      template: 'lista-imagens',
      titulo: 'Atrações exclusivas',
      itens: parties
        .slice(0, 2)
        .map((title, variant) => ({ imagem: picture('party', { variant, title, height: 400 }) })),
    },
    { template: 'imagem', imagem: picture(cover, { variant: 9, title: 'Vem com a gente!', height: 400 }) },
    {
      template: 'mais-informacoes',
      titulo: 'Mais informações',
      imagem: icon('backpack'),
      mochila: icon('backpack'),
      passageiro: icon('pax'),
      mochilaTexto: 'Cada passageiro ganha a <b>mochila da viagem</b>.',
      passageiroTexto: 'Menores de idade viajam com a autorização do responsável.',
      observacoes: '<i>A programação pode mudar por causa do tempo.</i>',
    },
  ];
}

/** The destination's name, to stand on a picture. */
export function lettering({ destino, embarque }: Trip): StoredFile {
  // The name goes into the drawing as raw markup, where a < would open a tag and an & an entity,
  // and either could make the whole SVG unreadable.
  const name = destino.replace(/[<&]/g, '');
  // The year is the first four characters of embarque. Longer names get smaller type so that they
  // fit the width: Gramado has 7 letters, and 1060 / 7 is about 151, capped at 120; Porto Seguro
  // with 12 characters gets about 88, Florianópolis with 13 about 82.
  const text = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 720 220" width="720" height="220" font-family="system-ui, Roboto, Helvetica, Arial, sans-serif" text-anchor="middle">
    <g transform="rotate(-4 360 110)">
      <rect x="170" y="22" width="380" height="56" rx="28" fill="#ffc857"/>
      <text x="360" y="61" font-size="30" font-weight="700" letter-spacing="3" fill="#10242b">FORMATURA ${embarque.slice(0, 4)}</text>
      <text x="360" y="180" font-size="${Math.min(120, 1060 / name.length)}" font-weight="900" fill="#fff">${name}</text>
    </g></svg>`;
  // Buffer.from writes UTF-8, which is also how XML without a declaration is read, so accents in
  // the name survive.
  return { type: 'image/svg+xml', bytes: Buffer.from(text) };
}

/** In place of a video site's player: the trip's pictures, moving. */
export function player(trip: Trip): StoredFile {
  const { destino, cover, scene, outings, parties } = destinationOf(trip);
  // The first outing and the first party are taken without a check, so a destination needs at
  // least one of each.
  const shots: [Scene, string][] = [
    [cover, destino],
    [scene, outings[0]!],
    ['party', parties[0]!],
  ];
  // The delays are -1, 3 and 7 seconds. The negative one starts the first picture a second into
  // its cycle, already past the 8% at which it is fully visible, so the page does not open on
  // black. These paths keep their leading slash, because a browser resolves them from the host's
  // root and not from a bucket.
  const pictures = shots.map(
    ([of, title], index) =>
      `<img alt="" style="animation-delay:${index * 4 - 1}s" src="${picturePath(of, { variant: index, title, width: 1280, height: 720 })}">`,
  );
  // Three shots of 4 seconds make the 12 second cycle, so another shot means changing the duration
  // and the percentages too. A picture fades out from 33% to 41%, about seconds 4 to 5 of its own
  // cycle, just while the next one fades in.
  const text = `<!doctype html><html lang="pt-BR"><title>Vídeo</title><style>
    body { margin: 0; overflow: hidden; background: #000 }
    img { position: fixed; width: 100%; height: 100%; object-fit: contain; opacity: 0; animation: shot 12s linear infinite }
    @keyframes shot { 8%, 33% { opacity: 1 } 41%, to { opacity: 0; scale: 1.15 } }
    </style>${pictures.join('')}</html>`;
  return { type: 'text/html; charset=utf-8', bytes: Buffer.from(text) };
}
