/*
 * Runs the growth of a list of parts each time the component is enabled. The base class holds the
 * settings and resets the parts on creation and on disabling, so that the next showing starts from
 * the reset scale. ScaleAnimation waits for the delay, then either chains the parts by their
 * callbacks or starts them together.
 */
using System.Collections.Generic;
using Engine;
using Nimbril;

namespace Pellwright;

/// <summary>Lets parts grow out of nothing whenever its object is shown, one after the other or together.</summary>
public abstract class BaseScaleAnimation : Component
{
    public bool IsSequense { get; set; } = true;

    /// <summary>Seconds before it begins.</summary>
    public float Delay { get; set; } = 1;

    public List<ScaleData> scaleDatas { get; } = [];

    protected override void OnCreated() => ResetAll();

    protected override void OnDisabled() => ResetAll();

    private void ResetAll()
    {
        foreach (var part in scaleDatas)
            part.Reset();
    }
}

/// <inheritdoc/>
public sealed class ScaleAnimation : BaseScaleAnimation
{
    private readonly DelayCallAdapter _delayCall = new();

    protected override void OnEnabled() => _delayCall.DelayCall(Delay, Begin);

    protected override void OnDisabled()
    {
        // Stops a delay that is still running, so that Begin does not come after the object was
        // hidden.
        _delayCall.Stop();
        base.OnDisabled();
    }

    private void Begin()
    {
        if (IsSequense && scaleDatas.Count > 1)
        {
            ScaleFrom(0);
            return;
        }
        for (var i = 0; i < scaleDatas.Count && gameObject.ActiveInHierarchy; i++)
            Scale(scaleDatas[i], null);
    }

    private void ScaleFrom(int index)
    {
        // Checked again for each part, because the object can be hidden or destroyed while the
        // part before it grows.
        if (index < scaleDatas.Count && this.Exists() && gameObject.ActiveInHierarchy)
            Scale(scaleDatas[index], () => ScaleFrom(index + 1));
    }

    private static void Scale(ScaleData part, Callback? onComplete)
    {
        // An inactive part is skipped but still passes the turn on; otherwise the chain would end
        // at it.
        if (part.ActiveSelf)
            part.Scale(onComplete);
        else
            onComplete?.Invoke();
    }
}
