/*
 * Shows a tree with pumpkins lined up from it. CreatePumpkinTree makes the tree first, then steps
 * outward and constructs each pumpkin against that tree, and hands both to InfoPumpkinTree. Hits
 * go to the tree, and a reset gives it back the full count, the starting vine size and the
 * pumpkins.
 */
using System;
using System.Linq;
using System.Numerics;

namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoPumpkinTree : InfoEntity, IDamageable
    {
        private readonly PumpkinTree _pumpkinTree;
        private readonly InfoTarget[] _pumpkins;
        /// <summary>
        /// Read at construction, before a hit can change it, so that a reset has the starting size.
        /// </summary>
        private readonly Vector2 _vineSize;

        /// <param name="pumpkinTree">It has no pumpkins of its own yet.</param>
        /// <param name="pumpkins">The nearest first.</param>
        public InfoPumpkinTree(PumpkinTree pumpkinTree, InfoTarget[] pumpkins) : base(pumpkinTree)
            => (_pumpkinTree, _pumpkins, _vineSize) = (pumpkinTree, pumpkins, pumpkinTree.VineSize);

        /// <summary>The nearest has the number 0; beyond either end it is the last one there. Null without any pumpkin.</summary>
        public InfoTarget? GetTargetPumpkin(int index)
            => _pumpkins.ElementAtOrDefault(Math.Clamp(index, 0, Math.Max(_pumpkins.Length - 1, 0)));

        /// <summary>Frees the farthest pumpkin.</summary>
        public float OnDamaged() => _pumpkinTree.InfoOnDamaged(DamageType.MatchingAdjacent);

        /// <summary>
        /// The Select is lazy, so the cast runs when the tree goes through the pumpkins; a target
        /// that wraps something else would throw there.
        /// </summary>
        protected override void OnReset()
            => _pumpkinTree.InfoReset(_pumpkins.Length, _vineSize, _pumpkins.Select(static pumpkin => (Pumpkin)pumpkin.Entity));
    }

    public abstract partial class InfoController
    {
        protected InfoPumpkinTree CreatePumpkinTree(int row, int column, Direction direction, int length)
        {
            var tree = _board.CreatePumpkinTree(row, column, direction, length, isInfo: true);
            var pumpkins = new InfoTarget[length];
            for (var i = 0; i < length; i++)
            {
                // Steps before placing, so no pumpkin lands on the tree's own cell: with length 3
                // they stand one, two and three steps out and are constructed with the numbers 1,
                // 2 and 3.
                direction.Move(ref row, ref column);
                var pumpkin = _board.CreateEntity<Pumpkin>(EntityFactory.Instance!.Pumpkin, row, column);
                pumpkin.Construct(tree, i + 1, direction, isInfo: true);
                pumpkins[i] = CreateTarget(pumpkin);
            }
            return Add(new InfoPumpkinTree(tree, pumpkins));
        }
    }
}
