using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Something that a goal counts.</summary>
    public class InfoTarget(Entity entity) : InfoEntity(entity), IDestroyable
    {
        protected ColorAdapter ColorAdapter { get; } = ColorAdapter.Create(entity);

        public ActionX CreateCollectAction() => InfoController.Collect(this);

        /// <summary>A booster collects it at once.</summary>
        public virtual float OnDestroyed()
        {
            var collect = CreateCollectAction();
            PlayAction(collect);
            return collect.Duration;
        }

        protected override void OnReset() => ColorAdapter.ResetAlpha();
    }
}
