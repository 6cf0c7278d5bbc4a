using Engine;

namespace Nimbril;

/// <summary>The short way to a level: cars drive past, then the level is there.</summary>
public sealed class Transition : Component
{
    private static readonly PerGame<string> _nextScene = new(static () => Scenes.MainMenu);

    /// <summary>Where the way leads.</summary>
    public static string NextScene
    {
        get => _nextScene.Value;
        set => _nextScene.Value = value;
    }

    /// <summary>Seconds for which the cars are seen.</summary>
    public float Delay { get; set; } = 0.5f;

    /// <summary>On a slow computer the switch to this scene may take longer, and no other begins meanwhile.</summary>
    protected override void OnStarted() => Manager.Instance.DelayCall(Delay, static () => TransitionManager.CallWhenFinished(GoOn));

    private static void GoOn()
    {
        if (NextScene == Scenes.MainGame)
            SoundManager.DecreaseMusicVolume();
        TransitionManager.LoadScene(NextScene);
    }
}
