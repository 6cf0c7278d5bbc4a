using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>Hands one of the frame's moments on to a callback.</summary>
public abstract class UpdateBehaviour : Component
{
    public Callback? Callback { get; set; }

    public void OnUpdate() => Callback?.Invoke();

    public sealed class UpdateCallback : UpdateBehaviour
    {
        protected override void OnFrame() => OnUpdate();
    }

    public sealed class FixedUpdateCallback : UpdateBehaviour
    {
        protected override void OnFixedFrame() => OnUpdate();
    }

    /// <summary>Once only: at the end of the first fixed step after its start.</summary>
    public sealed class LateFixedUpdateCallback : UpdateBehaviour
    {
        protected override void OnStarted() => StartRoutine(Run());

        private IEnumerator<Pause> Run()
        {
            yield return Pause.FixedStep;
            OnUpdate();
        }
    }

    public sealed class LateUpdateCallback : UpdateBehaviour
    {
        protected override void OnLateFrame() => OnUpdate();
    }
}
