using Engine;

namespace Nimbril;

/// <summary>The short way to a level: cars drive past, then the level is there.</summary>
public sealed class Transition : Component
{
    private static readonly PerGame<string> _nextScene = new(static () => Scenes.MainMenu);

    private static readonly PerGame<bool> _hasPractised = new();

    /// <summary>Where the way leads.</summary>
    public static string NextScene
    {
        get => _nextScene.Value;
        set => _nextScene.Value = value;
    }

    /// <summary>Seconds for which the cars are seen.</summary>
    public float Delay { get; set; } = 0.5f;

    protected override void OnStarted()
    {
        // To read a level takes long the first time, and the frame that begins it has enough else to do. Here is time to practise.
        if (NextScene == Scenes.MainGame && !_hasPractised.Value)
        {
            _hasPractised.Value = true;
            Manager.Instance.DelayCall(Delay / 2, static () => LevelData.LoadSaga(GamePrefs.CurrentLevel));
        }
        Manager.Instance.DelayCall(Delay, static () =>
        {
            if (NextScene == Scenes.MainGame)
                SoundManager.DecreaseMusicVolume();
            TransitionManager.LoadScene(NextScene);
        });
    }
}
