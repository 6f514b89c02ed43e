import { MenuItem, MenuResponse, MenuSearchOption } from './menu-records';

/** Every entry of the menu that has a title, each top entry followed by its own. */
export function searchOptions(menu: MenuResponse | undefined): MenuSearchOption[] {
  return (menu?.menuSuperior ?? []).flatMap((parent) => [
    ...option(parent, parent.descricao),
    ...(parent.subMenu ?? []).flatMap((entry) =>
      option(entry, entry.descricao && [parent.descricao, entry.descricao].filter(Boolean).join(' > '), parent),
    ),
  ]);
}

/** The options that hold the words as typed on a phone: in any case, without the accents, with a blank at the end. */
export function findOptions(options: readonly MenuSearchOption[], query: string): MenuSearchOption[] {
  const wanted = folded(query.trim());
  return wanted ? options.filter(({ name }) => folded(name).includes(wanted)) : [];
}

function option(entry: MenuItem, name: string | undefined, parent?: MenuItem): MenuSearchOption[] {
  return name ? [{ name, entry, ...(parent && { parent }) }] : [];
}

function folded(text: string): string {
  return text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();
}
