using System;

namespace Engine;

/// <summary>The two places of something in the interface; see <see cref="UiBuilding.Placed"/>.</summary>
internal sealed class Placement : Component
{
    private bool? _isWide;

    public Action<GameObject>? Upright { get; set; }

    public Action<GameObject>? Wide { get; set; }

    /// <summary>What was in no canvas when the window changed is late.</summary>
    protected internal override void OnEnabled() => Apply();

    internal void Apply()
    {
        // A living object enables it before it has been set up.
        if (_isWide == Screen.IsWide || (Screen.IsWide ? Wide : Upright) is not { } place)
            return;
        _isWide = Screen.IsWide;
        place(gameObject);
    }
}
