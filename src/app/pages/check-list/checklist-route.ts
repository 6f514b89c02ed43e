/*
 * Turns the actions on a packing list into HTTP requests, and their answers into records. Whose
 * list a request is about follows from the session: `owner` works it out for reading the lists and
 * for changing categories and items, while ticks go under the id of the signed-in user. Where a
 * single record is expected and the answer has none, the call rejects, so callers need not check
 * for undefined.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { carriedOut, listOf, recordOf } from '../../core/http/answers';
import { HeaderRoute } from '../../core/http/header-route';
import { HttpFailure, HttpInterceptor } from '../../core/http/http-interceptor';
import { isTeacher } from '../../core/session/profiles';
import { SessionStore } from '../../core/session/session-store';
import { ChecklistCategory, ChecklistCategorySummary, ChecklistId, ChecklistItem } from './checklist-records';

/**
 * Only undefined leaves the id out, so an id of 0 still gets its segment, as in `item/0`. Ids may
 * be text, and encoding keeps such an id in one segment: 'a/b' becomes 'a%2Fb'.
 */
const address = (path: string, id?: ChecklistId): string =>
  `${environment.Tormi}/checklist/${path}${id === undefined ? '' : `/${encodeURIComponent(id)}`}`;

/** The packing list that the server keeps for each person. A refusal rejects. */
@Injectable({ providedIn: 'root' })
export class ChecklistRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);
  private readonly session = inject(SessionStore);

  async getChecklist(): Promise<ChecklistCategory[]> {
    // Throws when nobody is signed in; as the method is async, the caller sees a rejection.
    const { usuarioId } = this.owner();
    return listOf(this.http.get(address('usuarios', usuarioId), this.options()));
  }

  async getCategories(): Promise<ChecklistCategorySummary[]> {
    const { usuarioId } = this.owner();
    return listOf(this.http.get(address('categoria/usuarios', usuarioId), this.options()));
  }

  async getCategoryDetails(categoriaId: ChecklistId): Promise<ChecklistCategory> {
    const answer = this.http.get(address('categoria/detalhes', categoriaId), this.options());
    // The details of one category are read as a list, of which the first entry counts. An empty
    // list is treated as a failure, although the request itself went through, hence the 200.
    const [category] = await listOf<ChecklistCategory>(answer);
    if (!category) throw new HttpFailure(200);
    return category;
  }

  /** Ticks are always the signed-in person's own. */
  async checkItem(itemId: ChecklistId): Promise<void> {
    const body = { usuarioId: this.userId(), itemId };
    await carriedOut(this.http.post(address('item/marcar'), body, this.options()));
  }

  async uncheckItem(itemId: ChecklistId): Promise<void> {
    const body = { usuarioId: this.userId(), itemId };
    // A delete has no argument for the body, so it travels among the options.
    await carriedOut(this.http.delete(address('item/desmarcar'), { ...this.options(), body }));
  }

  async addCategory(titulo: string): Promise<ChecklistCategory> {
    // Spreading the owner adds `usuarioId` and, when the user acts for somebody else,
    // `usuarioResponsavelId` too.
    const body = { titulo, ...this.owner() };
    const answer = this.http.post<{ categoria?: ChecklistCategory }>(address('categoria'), body, this.options());
    const { categoria } = await recordOf(answer);
    if (!categoria) throw new HttpFailure(200);
    return categoria;
  }

  async addCategoryItem(categoriaId: ChecklistId, itens: readonly string[]): Promise<ChecklistItem[]> {
    const body = { categoriaId, itens, ...this.owner() };
    return listOf(this.http.post(address('item'), body, this.options()), 'itens');
  }

  deleteCategory(categoriaId: ChecklistId): Promise<void> {
    return this.remove(address('categoria', categoriaId));
  }

  editCategory(categoriaId: ChecklistId, titulo: string): Promise<void> {
    return this.rename(address('categoria', categoriaId), titulo);
  }

  deleteCategoryItem(itemId: ChecklistId): Promise<void> {
    return this.remove(address('item', itemId));
  }

  editCategoryItem(itemId: ChecklistId, nome: string): Promise<void> {
    return this.rename(address('item', itemId), nome);
  }

  /**
   * Calls `owner` inside the async body, so the delete methods above can be plain functions and
   * still reject when nobody is signed in.
   */
  private async remove(url: string): Promise<void> {
    await carriedOut(this.http.delete(url, { ...this.options(), body: this.owner() }));
  }

  /**
   * Items are renamed through the field `titulo` as well: the new name 'Tênis' is sent as
   * `titulo`, though the record calls it `nome`.
   */
  private async rename(url: string, titulo: string): Promise<void> {
    await carriedOut(this.http.put(url, { titulo, ...this.owner() }, this.options()));
  }

  /** Whether the list is that of the signed-in person, not of a passenger. */
  isOwn(): boolean {
    return this.owner().usuarioId === this.userId();
  }

  /** Whose list is meant, and who acts for that person. */
  private owner(): { usuarioId: number; usuarioResponsavelId?: number } {
    const userId = this.userId();
    // Without a traveller the id falls back to the user's own, and `paxId` is undefined.
    const { id = userId, paxId } = this.session.getTraveller() ?? {};
    // The server keeps a teacher's list under the number that she travels by.
    const usuarioId = (isTeacher(this.session.getSessionUser()) && paxId) || id;
    // The second id is sent only when the list is somebody else's. User 5 alone gives { usuarioId:
    // 5 }; with traveller 9 it is { usuarioId: 9, usuarioResponsavelId: 5 }. If user 5 is a
    // teacher and that traveller has `paxId` 12, `usuarioId` is 12; a missing or zero `paxId`
    // leaves it at 9.
    return usuarioId === userId ? { usuarioId } : { usuarioId, usuarioResponsavelId: userId };
  }

  private userId(): number {
    const user = this.session.getSessionUser();
    // Every request that names a person comes through here, so none of them goes out without a
    // signed-in user.
    if (!user) throw new Error('Nobody is signed in');
    return user.id;
  }

  private options(): { headers: Record<string, string> } {
    return { headers: this.headerRoute.header() };
  }
}
