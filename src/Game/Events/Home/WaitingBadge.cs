using System;
using Engine;

namespace Nimbril;

/// <summary>Marks an event's icon while there is something to fetch or to play behind it.</summary>
internal sealed class WaitingBadge : Component
{
    private GameObject _badge = null!;
    private Func<bool> _isWaiting = null!;

    /// <param name="plate">Of the icon.</param>
    /// <param name="isWaiting">Asked in every frame of the map, so it must not allocate.</param>
    public static void AddTo(GameObject plate, Func<bool> isWaiting)
    {
        var badge = plate.RectChild("Waiting").Image("ui/badge-alert").Sized(42, 42).Anchored(Anchor.TopLeft, -12, 0).Hidden();
        plate.With<WaitingBadge>(view => (view._badge, view._isWaiting) = (badge, isWaiting));
    }

    protected override void OnFrame() => _badge.SetActive(_isWaiting());
}
