/*
 * Turns a voucher answer into one ordered list of sections, which can be drawn without telling
 * passenger, leg and hotel apart. Absent parts give no section, so an empty answer gives an empty
 * list. Legs drop their lines without a value, while the passenger's and the hotels' lines aren't
 * filtered.
 */
import { EVoucherResponse, VoucherPassenger, VoucherTransport } from './e-voucher-route';

export interface VoucherLine {
  label?: string;
  value?: string | number;
  /** What is asked for at a counter, or must not be missed. */
  highlight?: 'value' | 'line';
}

export interface VoucherSection {
  title?: string;
  icon: string;
  /** The way back: its vehicle faces the other way. */
  invert?: boolean;
  lines: VoucherLine[];
}

/** The passenger, each leg, each hotel. */
export function sectionsOf({ dadosPassageiro, transportes, hotels }: EVoucherResponse): VoucherSection[] {
  return [
    ...(dadosPassageiro ? [passengerInfos(dadosPassageiro)] : []),
    ...(transportes ?? []).map(travelInfos),
    ...(hotels ?? []).map(({ titulo, observacoes }) => ({
      title: titulo,
      icon: 'gps',
      lines: [{ value: observacoes }],
    })),
  ];
}

function passengerInfos({ nome, id, apresentacao, destino, grupo, hotel }: VoucherPassenger): VoucherSection {
  const lines: VoucherLine[] = [
    { label: 'Nome:', value: nome },
    { label: 'ID:', value: id, highlight: 'value' },
    { label: 'Apresentação:', value: apresentacao },
  ];
  if (grupo) {
    lines.push(
      { label: 'Grupo:', value: grupo.nome },
      { label: 'Observações:', value: grupo.observacoes, highlight: 'line' },
      { label: 'ID:', value: grupo.id, highlight: 'value' },
    );
  }
  // Pushed after the group's lines because the order of the array is the order on the page.
  lines.push({ label: 'Destino:', value: destino });
  // Either part may be missing: the name "Sol" with the id 12 gives "Sol | 12", and the id alone
  // gives "12". Comparing with null, not by truth, keeps an id of 0.
  if (hotel) lines.push({ label: 'Hotel:', value: [hotel.nome, hotel.id].filter((part) => part != null).join(' | ') });
  return { title: 'Dados do passageiro', icon: 'pax', lines };
}

function travelInfos(leg: VoucherTransport): VoucherSection {
  const lines: VoucherLine[] = [
    { label: 'Cia:', value: leg.cia },
    { label: 'Embarque:', value: leg.embarque?.local },
    { label: 'Dia:', value: leg.embarque?.data },
    { label: 'Desembarque:', value: leg.desembarque?.local },
    { label: 'Dia:', value: leg.desembarque?.data },
    { label: 'Voo:', value: leg.codigo, highlight: 'value' },
    { value: leg.observacoes },
  ];
  const icon = leg.voo ? 'airplane' : 'van';
  // The filter drops undefined, null, empty strings and 0 alike: a leg with just the place "GRU"
  // and the code "12" keeps two of its seven lines. A missing `indo` counts as the way back.
  return { title: leg.titulo, icon, invert: !leg.indo, lines: lines.filter(({ value }) => value) };
}
