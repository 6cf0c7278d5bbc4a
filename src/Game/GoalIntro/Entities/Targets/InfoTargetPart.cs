/*
 * Wraps one part of a target group, such as a door or a tire, as a damageable entity that is
 * created and registered apart from its group.
 */
namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoTargetPart(TargetPart targetPart) : InfoEntity(targetPart), IDamageable
    {
        /// <summary>
        /// Made along with the wrapper, so that a reset can put the part's sorting back.
        /// </summary>
        private readonly SortingAdapter _sortingAdapter = SortingAdapter.Create(targetPart);

        public TargetPart TargetPart => targetPart;

        public float DamageDuration => targetPart.DamageDuration;

        public float OnDamaged() => targetPart.InfoOnDamaged();

        /// <summary>
        /// Sorting is what this restores; unlike an InfoTarget, a part has no colour adapter here.
        /// </summary>
        protected override void OnReset() => _sortingAdapter.Reset();
    }

    public abstract partial class InfoController
    {
        protected InfoTargetPart CreateMiniCooperDoor(int row, int column)
            => Add(new InfoTargetPart(_board.CreateMiniCooperDoor(row, column)));

        protected InfoTargetPart CreateMiniCooperTire(int row, int column)
            => Add(new InfoTargetPart(_board.CreateMiniCooperTire(row, column)));
    }
}
