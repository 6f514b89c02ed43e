/*
 * Keeps a check-list for each user in three tables of the state: who has received the first list,
 * the categories, and the items, which point to their category by id. Reading a user's categories
 * fills in the first list when needed. Changes pass through inCategory or changeItem, which
 * compare the owner with the user named in the request. Refusals are returned as answers, so a
 * handler has to return them itself.
 */
import type { Call, Service } from '../../http/service.ts';
import { type Shape, WHOLE } from '../../http/shapes.ts';
import type { State } from '../../world/state.ts';
import { type Table, add, nextId, where } from '../../world/table.ts';
import { refusal } from './refusal.ts';

interface Category {
  id: number;
  usuarioId: number;
  titulo: string;
}

interface Item {
  id: number;
  /**
   * The only link to an owner: an item belongs to whoever owns its category.
   */
  categoriaId: number;
  nome: string;
  check: boolean;
}

/**
 * Adds the tables to the shared State type only. Nothing is created here at run time.
 */
declare module '../../world/state.ts' {
  interface State {
    /** Who has been given the operator's list to start from. */
    checklistOwners: Table<true>;
    checklistCategories: Table<Category>;
    checklistItems: Table<Item>;
  }
}

const FIRST_LIST = {
  Documentos: ['RG original', 'Autorização de viagem', 'Carteirinha do plano de saúde'],
  Roupas: ['Camisetas', 'Bermudas', 'Roupa branca para a festa', 'Casaco leve', 'Tênis'],
  Praia: ['Protetor solar', 'Óculos de sol', 'Chinelo', 'Toalha'],
  Eletrônicos: ['Carregador', 'Bateria portátil', 'Fone de ouvido'],
};
/**
 * Must repeat the names of the first list exactly. Four of its fifteen items start ticked.
 */
const PACKED = ['RG original', 'Camisetas', 'Bermudas', 'Protetor solar'];

const NAME: Shape = (value) => typeof value === 'string' && value.length > 0 && value.length <= 50;
const OWNER = { usuarioId: WHOLE, 'usuarioResponsavelId?': WHOLE };
const NOT_YOURS = refusal('Este checklist é de outra pessoa.');
const TITLE_TAKEN = refusal('Já existe uma categoria com este título.');
const DONE = { success: true };

export function checklistRoutes(Tormi: Service): void {
  const auth = 'service';

  Tormi.get('/checklist/usuarios/:usuarioId', { auth }, (call) =>
    categoriesOf(call).map((category) => withItems(call.state, category)),
  );

  Tormi.get('/checklist/categoria/usuarios/:usuarioId', { auth }, (call) =>
    categoriesOf(call).map(({ id, titulo }) => {
      // For an untouched 'Documentos' this gives 1 ticked of 3.
      const items = itemsOf(call.state, id);
      return { categoriaId: id, titulo, marcados: items.filter(({ check }) => check).length, totalItens: items.length };
    }),
  );

  Tormi.get('/checklist/categoria/detalhes/:id', { auth }, (call) => [
    withItems(call.state, call.find(call.state.checklistCategories)),
  ]);

  Tormi.post('/checklist/categoria', { auth, body: { titulo: NAME, ...OWNER } }, (call) => {
    // Asking for the titles also lays out the first list. A user whose first request is this one
    // gets the suggestions too, and 'Praia' is taken from the start.
    if (titleTaken(call)) return TITLE_TAKEN;
    const { id, titulo } = addCategory(call.state, call.number('usuarioId'), call.text('titulo'));
    return { categoria: { categoriaId: id, titulo } };
  });

  Tormi.put('/checklist/categoria/:id', { auth, body: { titulo: NAME, ...OWNER } }, (call) =>
    inCategory(call, 'id', (category) => {
      // The category itself is left out of the comparison, so saving it under its old title
      // succeeds.
      if (titleTaken(call, category)) return TITLE_TAKEN;
      category.titulo = call.text('titulo');
      return DONE;
    }),
  );

  Tormi.delete('/checklist/categoria/:id', { auth, body: OWNER }, (call) =>
    inCategory(call, 'id', ({ id }) => {
      // Items have to go with their category. Left behind, they would stay in the table without an
      // owner, and changeItem would refuse them to everyone.
      for (const item of itemsOf(call.state, id)) Reflect.deleteProperty(call.state.checklistItems, item.id);
      Reflect.deleteProperty(call.state.checklistCategories, id);
      return DONE;
    }),
  );

  // Adds several items at once and answers with their new ids in the order sent. Equal names
  // aren't merged.
  Tormi.post('/checklist/item', { auth, body: { categoriaId: WHOLE, itens: [NAME], ...OWNER } }, (call) =>
    inCategory(call, 'categoriaId', (category) => ({
      itens: (call.body['itens'] as string[]).map((nome) => ({ id: addItem(call.state, category, nome).id, nome })),
    })),
  );

  const tick = { auth, body: { usuarioId: WHOLE, itemId: WHOLE } } as const;
  Tormi.post('/checklist/item/marcar', tick, (call) => changeItem(call, 'itemId', (item) => (item.check = true)));
  Tormi.delete('/checklist/item/desmarcar', tick, (call) => changeItem(call, 'itemId', (item) => (item.check = false)));

  // The new name arrives as titulo, though the item keeps it as nome.
  Tormi.put('/checklist/item/:id', { auth, body: { titulo: NAME, ...OWNER } }, (call) =>
    changeItem(call, 'id', (item) => (item.nome = call.text('titulo'))),
  );
  Tormi.delete('/checklist/item/:id', { auth, body: OWNER }, (call) =>
    changeItem(call, 'id', ({ id }) => Reflect.deleteProperty(call.state.checklistItems, id)),
  );
}

/** A list begins, when it is first asked for, as the operator's suggestion. */
function categoriesOf(call: Call): Category[] {
  const { state } = call;
  const owner = call.number('usuarioId');
  // The mark is separate from the categories and isn't taken back when they are deleted. A user
  // who empties the list therefore finds it empty the next time, and doesn't get the suggestions
  // again.
  if (!state.checklistOwners[owner]) {
    state.checklistOwners[owner] = true;
    for (const [titulo, names] of Object.entries(FIRST_LIST)) {
      const category = addCategory(state, owner, titulo);
      for (const nome of names) addItem(state, category, nome).check = PACKED.includes(nome);
    }
  }
  return where(state.checklistCategories, ({ usuarioId }) => usuarioId === owner);
}

/**
 * Titles are compared within one user's list and letter by letter, so 'praia' and 'Praia' can
 * stand side by side. The exception is recognised as the same object, so it must come from the
 * table and not be a copy.
 */
function titleTaken(call: Call, except?: Category): boolean {
  return categoriesOf(call).some((category) => category !== except && category.titulo === call.text('titulo'));
}

/**
 * Runs the answer only for the owner of the category. idName says which parameter holds the
 * category's id: 'id' from the path or 'categoriaId' from the body.
 */
function inCategory(call: Call, idName: string, answer: (category: Category) => object): object {
  const category = call.find(call.state.checklistCategories, idName);
  return category.usuarioId === call.number('usuarioId') ? answer(category) : NOT_YOURS;
}

/**
 * Goes from the item to its category to learn the owner, and refuses when that category is gone.
 * What the change returns is ignored, which is why callers can pass a bare assignment or deletion.
 */
function changeItem(call: Call, idName: string, change: (item: Item) => unknown): object {
  const item = call.find(call.state.checklistItems, idName);
  if (call.state.checklistCategories[item.categoriaId]?.usuarioId !== call.number('usuarioId')) return NOT_YOURS;
  change(item);
  return DONE;
}

function addCategory({ checklistCategories }: State, usuarioId: number, titulo: string): Category {
  return add(checklistCategories, { id: nextId(checklistCategories), usuarioId, titulo });
}

function addItem({ checklistItems }: State, category: Category, nome: string): Item {
  return add(checklistItems, { id: nextId(checklistItems), categoriaId: category.id, nome, check: false });
}

function itemsOf(state: State, categoriaId: number): Item[] {
  return where(state.checklistItems, (item) => item.categoriaId === categoriaId);
}

/** A category without items comes without the list. */
function withItems(state: State, { id, titulo }: Category) {
  const itens = itemsOf(state, id).map(({ id, nome, check }) => ({ id, nome, check }));
  // An undefined field is dropped when the answer is written as JSON; an empty list would stay.
  return { categoriaId: id, titulo, itens: itens.length ? itens : undefined };
}
