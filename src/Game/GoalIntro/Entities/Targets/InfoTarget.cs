/*
 * Base of the intro's goal targets, and the factory for the plain ones. InfoTarget adds a colour
 * adapter, whose alpha a reset restores, and a collect action that a booster hit plays. The
 * controller's methods have the board create an entity and pass it to CreateTarget, which wraps
 * and registers it.
 */
using System;
using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Something that a goal counts.</summary>
    public class InfoTarget(Entity entity) : InfoEntity(entity), IDestroyable
    {
        /// <summary>
        /// Derived effects fade the target through this adapter, so an override of OnReset has to
        /// call the base to make it visible again.
        /// </summary>
        protected ColorAdapter ColorAdapter { get; } = ColorAdapter.Create(entity);

        /// <summary>
        /// Does not play the action; OnDestroyed or another caller has to.
        /// </summary>
        public ActionX CreateCollectAction() => InfoController.Collect(this);

        /// <summary>A booster collects it at once.</summary>
        public virtual float OnDestroyed()
        {
            // The same action is played and measured, so the returned time is that of the running
            // collect. The method does not wait for it.
            var collect = CreateCollectAction();
            PlayAction(collect);
            return collect.Duration;
        }

        protected override void OnReset() => ColorAdapter.ResetAlpha();
    }

    public abstract partial class InfoController
    {
        /// <summary>At the edge it takes the place of a deployer.</summary>
        private InfoTarget CreateTarget(Entity entity)
        {
            // Does nothing when the entity has no cell or the cell has no deployer.
            entity.InfoCell?.GetDeployer()?.gameObject.SetActive(false);
            return Add(new InfoTarget(entity));
        }

        /// <summary>Places a target of a goal that takes one hit; null for any other goal.</summary>
        protected Func<int, int, InfoTarget>? GetFuncCreateTarget1Hit(TargetType targetType) => targetType.IsTarget1Hit()
            ? (row, column) => CreateTarget(_board.CreateTarget1Hit(row, column, targetType.GetEntityType()))
            : null;

        /// <summary>
        /// This method and the ones below it go through CreateTarget, so a deployer in the cell is
        /// switched off for them too.
        /// </summary>
        protected InfoTarget CreateBox(int row, int column) => CreateTarget(_board.CreateBox(row, column));

        protected InfoTarget CreateGarbage(int row, int column) => CreateTarget(_board.CreateGarbage(row, column));

        protected InfoTarget CreatePhoneBox(int row, int column) => CreateTarget(_board.CreatePhoneBox(row, column));

        protected InfoTarget CreateTree(int row, int column) => CreateTarget(_board.CreateTree(row, column));

        protected InfoTarget CreateAtomicBarrel(int row, int column) => CreateTarget(_board.CreateAtomicBarrel(row, column));

        protected InfoTarget CreateMailbox(int row, int column) => CreateTarget(_board.CreateMailbox(row, column));

        protected InfoTarget CreateWateringCan(int row, int column) => CreateTarget(_board.CreateWateringCan(row, column));

        protected InfoTarget CreateGasBarrel(int row, int column) => CreateTarget(_board.CreateGasBarrel(row, column));

        protected InfoTarget CreateTrashCan(int row, int column, EntityColor color)
            => CreateTarget(_board.CreateTrashCan(row, column, color));
    }
}
