using Engine;
using Nimbril;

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

    public static void AddFreeTag(this GameObject pack, string text)
        => pack.RectChild("Free").Sized(140, 44).Anchored(Anchor.TopRight, -4, -4).Turned(-8)
            .Text(text, 34, UIFactory.GetTextMeshMaterial(ColorType.Green));

    /// <summary>The goal that was missed, and room for <see cref="FreeMoves"/>. Returns its picture.</summary>
    public static Image AddMissedGoal(this GameObject panel, float y)
    {
        var row = panel.RectChild("Row").Sized(450, 180).Anchored(Anchor.Top, 0, y).Row(12);
        var icon = row.RectChild("Goal").Image("ui/panel-inset").Sized(180, 180)
            .RectChild("Icon").Image(Color.White).Sized(132, 132).GetComponent<Image>()!;
        icon.PreservesAspect = true;
        panel.Popup().With<FreeMoves>(moves => moves.Build(row));
        return icon;
    }

    /// <summary>Adds the lives on the button's corner. They are hidden until another try costs one.</summary>
    public static GameObject WithLives(this GameObject button)
    {
        var heart = button.RectChild("Lives").Hidden().Image("icons/icon-heart").Sized(92, 92).Anchored(Anchor.TopLeft, -46, 26);
        var lives = heart.AddComponent<UserLives>();
        (lives.Icon, lives.Countdown) = (heart.GetComponent<Image>()!, heart.AddComponent<RefillCountdown>());
        lives.TextNumber = heart.RectChild("Number").Stretched(6, 0, 6, 6).Number(44, ColorType.Red);
        return button;
    }
}
