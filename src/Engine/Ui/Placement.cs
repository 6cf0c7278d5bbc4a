using System;

namespace Engine;

/// <summary>The two places of something in the interface; see <see cref="UiBuilding.Placed"/>.</summary>
internal sealed class Placement : Component
{
    private bool? _isWide;

    public Action<GameObject> Upright { get; set; } = null!;

    public Action<GameObject> Wide { get; set; } = null!;

    /// <summary>What was in no canvas when the window changed is late.</summary>
    protected internal override void OnEnabled() => Apply();

    internal void Apply()
    {
        if (_isWide == Screen.IsWide)
            return;
        _isWide = Screen.IsWide;
        (Screen.IsWide ? Wide : Upright)(gameObject);
    }
}
