/*
 * Drives the walk through its public methods: complements are put in place, the next product is
 * looked up, and a link to a complemented product is dropped on removal. The walk keeps its state
 * between calls, so each case builds a new one.
 */
import { ProductWalk } from './product-walk';

function walkOf(...ids: number[]): ProductWalk {
  const walk = new ProductWalk();
  walk.setProdutoFaturaResponseAPI(ids.map((idProduto) => ({ idProduto })));
  return walk;
}

describe('the order of the walk', () => {
  it.each([
    ['right behind their product', [10, 20, 30], [31, 32], [10, 20, 31, 32, 30]],
    ['in place of a walk without it', [10, 30], [31, 32], [31, 32]],
    ['moved from further on', [20, 30, 31], [31], [20, 31, 30]],
    ['moved from before', [31, 20, 30], [31], [20, 31, 30]],
    ['once, and never the product itself', [20, 30], [31, 20, 31], [20, 31, 30]],
  ])('has the complements of 20 %s', (_, ids, complements, expected) => {
    const walk = walkOf(...ids);
    walk.setIdsProdutosFaturaComplementares(20, complements);
    expect(walk.getIdsProdutosFatura()).toEqual(expected);
  });

  it('ends although a product is suggested twice', () => {
    // The second 20 is dropped on entry, which leaves [20, 30]. For 99, `indexOf` gives -1, so the
    // lookup reads index 0 and yields 20.
    const walk = walkOf(20, 30, 20);
    expect([99, 20, 30].map((id) => walk.getProximoProdutoExibido(id))).toEqual([20, 30, undefined]);
    expect([99, 20, 30].map((id) => walk.isUltimoProdutoExibido(id))).toEqual([false, false, true]);
    expect(walkOf().isUltimoProdutoExibido(99)).toBe(true);
  });

  it('knows what a product complements until it has left', () => {
    const walk = walkOf(31);
    // 31 already stands in the walk, so this adds no second entry, only the link to 20 that the
    // first call came without.
    walk.setProdutoFaturaResponseAPI([{ idProduto: 31, idProdutoComplementado: 20 }]);
    expect(walk.getProdutoComplementar(31)).toBe(20);
    walk.removerProdutoFatura(31);
    expect([walk.getProdutoComplementar(31), walk.getIdsProdutosFatura()]).toEqual([null, []]);
  });
});
