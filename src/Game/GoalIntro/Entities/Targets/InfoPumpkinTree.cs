using System.Linq;
using System.Numerics;

namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoPumpkinTree : InfoEntity, IDamageable
    {
        private readonly PumpkinTree _pumpkinTree;
        private readonly InfoTarget[] _pumpkins;
        private readonly Vector2 _vineSize;

        /// <param name="pumpkinTree">It has no pumpkins of its own yet.</param>
        /// <param name="pumpkins">The nearest first.</param>
        public InfoPumpkinTree(PumpkinTree pumpkinTree, InfoTarget[] pumpkins) : base(pumpkinTree)
            => (_pumpkinTree, _pumpkins, _vineSize) = (pumpkinTree, pumpkins, pumpkinTree.VineSize);

        public InfoTarget GetTargetPumpkin(int index) => _pumpkins[index];

        /// <summary>Frees the farthest pumpkin.</summary>
        public float OnDamaged() => _pumpkinTree.InfoOnDamaged(DamageType.MatchingAdjacent);

        protected override void OnReset()
            => _pumpkinTree.InfoReset(_pumpkins.Length, _vineSize, _pumpkins.Select(static pumpkin => (Pumpkin)pumpkin.Entity));
    }
}
