using Engine;

namespace Nimbril;

/// <summary>
/// After a win, points and stars fly and the avatar jumps before the player may go on. A tap hurries all that, but nothing that he
/// opens later.
/// </summary>
public sealed class MapHaste : Component
{
    private const float Haste = 3;

    protected override void OnFrame()
    {
        if (UserInput.Enabled || MainMenu.Instance is not { Visit.IsSettled: false })
            Clock.TimeScale = 1;
        else if (Input.Touch is { Phase: TouchPhase.Began })
            Clock.TimeScale = Haste;
    }

    protected override void OnRemoved() => Clock.TimeScale = 1;
}
