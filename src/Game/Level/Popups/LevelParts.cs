using System.Numerics;
using Engine;
using Nimbril;
using Pellwright;

/// <summary>Parts that several popups of a level have.</summary>
internal static class LevelParts
{
    /// <summary>"So close!" is only said when it is true.</summary>
    public static bool WasClose => TargetController.Instance.OrNull()?.IsNearlyDone ?? false;

    public static TextID RetryMessage => WasClose ? TextID.Message_Retry : TextID.Message_Retry_Far;

    /// <summary>Plays an effect at a part of the interface, in front of all popups.</summary>
    public static GameObject? Celebrate(this Transform place, GameObject? effect)
        => effect?.Copy(place).Scaled(Sprite.DefaultPixelsPerUnit).With<SortingGroup>(static group
            => (group.SortingLayerId, group.SortingOrder) = (SortingLayer.Ui, SortingOrders.SortingOrderCanvas3 + 1));

    /// <summary>A thing and how many there are of it.</summary>
    public static GameObject AddPack(this GameObject panel, string icon, string number)
    {
        var pack = panel.RectChild("Pack").Image("ui/panel-inset").Sized(250, 190);
        pack.RectChild("Icon").Image(icon).Sized(140, 140).Anchored(Anchor.Center, -34, 6);
        pack.RectChild("Number").Sized(120, 80).Anchored(Anchor.BottomRight, -8, 8)
            .Text(number, 58, UIFactory.GetTextMeshMaterial(ColorType.Non));
        return pack;
    }

    /// <summary>The goal that was missed. Returns its picture.</summary>
    public static Image AddMissedGoal(this GameObject panel, float y)
    {
        var goal = panel.RectChild("Goal").Image("ui/panel-inset").Sized(180, 180).Anchored(Anchor.Top, 0, y);
        var icon = goal.RectChild("Icon").Image(Color.White).Sized(132, 132).GetComponent<Image>()!;
        icon.PreservesAspect = true;
        return icon;
    }

    /// <summary>Beside the missed goal: what the next try has more than the level gives.</summary>
    public static void ShowFreeMoves(this IPopup popup, int moves)
    {
        if (moves < 1 || popup.transform.GetChildBFS("Goal", includeInactive: true) is not RectTransform goal
            || goal.GetChildBFS("FreeMoves", includeInactive: true) is not null)
            return;
        goal.AnchoredPosition -= new Vector2(132, 0);
        var gift = goal.gameObject.RectChild("FreeMoves").Image("ui/panel-inset").Sized(250, 180).Anchored(Anchor.Right, 264, 0);
        gift.RectChild("Icon").Image("icons/icon-add-moves").Sized(112, 112).Anchored(Anchor.Top, 0, -10);
        gift.RectChild("Number").Sized(230, 50).Anchored(Anchor.Bottom, 0, 8)
            .Text(TextManager.GetText(TextID.Text_Free_Moves, moves), 34, UIFactory.GetTextMeshMaterial(ColorType.Green));
    }
}
