import { MenuItem, MenuResponse } from '../../core/menu/menu-records';
import { Utils } from '../../core/text/utils';

/** An entry that the search found. It carries the entry itself: several may open the same page. */
export interface MenuSearchOption {
  name: string;
  entry: MenuItem;
  /** The top entry that holds it; absent for a top entry. */
  parent?: MenuItem;
}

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
  const wanted = Utils.folded(query.trim());
  return wanted ? options.filter(({ name }) => Utils.folded(name).includes(wanted)) : [];
}

function option(entry: MenuItem, name: string | undefined, parent?: MenuItem): MenuSearchOption[] {
  return name ? [{ name, entry, ...(parent && { parent }) }] : [];
}
