/*
 * Gives targets under the cars a shared collect effect, whose changes to sorting and alpha are
 * undone by the reset, so derived classes that override OnReset have to call the base.
 */
using Engine;
using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Lies under the cars.</summary>
    public abstract class InfoGroundTarget(Entity entity) : InfoTarget(entity)
    {
        /// <summary>
        /// Used for the swell and again for the burst, so the timed steps add up to 0.1 + 0.15 +
        /// 0.1 = 0.35.
        /// </summary>
        private const float ScaleTime = 0.1f;
        private const float HoldTime = 0.15f;
        private const float HoldScale = 1.2f;

        private readonly SortingAdapter _sortingAdapter = SortingAdapter.Create(entity);

        /// <summary>It rises above the cars, scores and bursts.</summary>
        protected ActionX PlayCollect(AudioClip? audioClip, DoubleColor? scoreColor) => Sequence.Create(
            CallFunc.Create(() => _sortingAdapter.Set(SortingLayers.EffectID, 0)),
            Scale.Create(GameObject, 1, HoldScale, ScaleTime, null),
            PlaySound.Create(audioClip),
            CallFunc.Create(() => ShowScore(scoreColor)),
            Delay.Create(HoldTime),
            Parallel.Create(Scale.Create(GameObject, HoldScale, 2, ScaleTime, null), Fade.Create(ColorAdapter, 1, 0, ScaleTime)));

        protected override void OnReset()
        {
            base.OnReset();
            // Without this the target would stay on the effect layer in the next pass.
            _sortingAdapter.Reset();
        }
    }
}
