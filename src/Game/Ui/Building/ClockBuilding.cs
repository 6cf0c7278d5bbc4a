using Engine;

namespace Nimbril;

public static class ClockBuilding
{
    /// <summary>The clock of a countdown: its hands go round, a quarter turn each second.</summary>
    public static GameObject TickingClock(this GameObject icon) => icon.Image("icons/icon-clock").With<ClockEffect>(clock =>
    {
        clock.ImageIcon = icon.GetComponent<Image>()!;
        clock.ClockSprites = [clock.ImageIcon.Sprite, Load(1), Load(2), Load(3)];
    });

    private static Sprite? Load(int quarter) => Resources.Load<Sprite>($"icons/icon-clock-{quarter}");
}
