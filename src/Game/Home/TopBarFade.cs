using System;
using Engine;

namespace Nimbril;

/// <summary>Takes the top bar away while the coins above a popup show: in an upright window they come down in the same place.</summary>
internal sealed class TopBarFade : StaticSingleton<TopBarFade>
{
    private const float Duration = 0.15f;

    private CanvasGroup _group = null!;

    public bool IsAside { get; set; }

    protected override void OnAwake() => _group = gameObject.AddComponent<CanvasGroup>();

    protected override void OnFrame()
    {
        var step = Clock.UnscaledDeltaTime / Duration;
        _group.Alpha = Math.Clamp(_group.Alpha + (IsAside && !Screen.IsWide ? -step : step), 0, 1);
    }
}
