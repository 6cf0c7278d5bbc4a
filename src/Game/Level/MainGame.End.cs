using Engine;

namespace Nimbril;

/// <content>Won or lost.</content>
public sealed partial class MainGame
{
    public const float LoseDelayTime = 0.5f;

    /// <summary>The level is over; nothing moves on the board any more.</summary>
    public bool IsEnded { get; private set; }

    public static void ShowSettings() => SoundManager.PlaySound(SoundFactory.ClickButton);

    private void OnWin()
    {
        End();
        Log.Info($"Level {Level} won");
        GameController.OnWin();
    }

    private void OnLose(float delay)
    {
        End();
        Log.Info($"Level {Level} lost");
        DelayCall(delay, GameController.OnLose);
    }

    private void End()
    {
        IsEnded = true;
        SetInteractable(false);
        Board.Instance.Paused = true;
    }
}
