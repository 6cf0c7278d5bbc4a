using System;
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>
/// Switches scenes, one at a time. A picture of the old scene lies over the window until the new one is there, and fades.
/// </summary>
public sealed class TransitionManager : Singleton<TransitionManager>
{
    private const float LoadingToMainMenuDelay = 0.1f;
    private const float MainGameToMainMenuDelay = 0.1f;
    private const float TransitionDuration = 0.2f;

    /// <summary>Time to begin, and to draw a first picture.</summary>
    private const int FramesToBegin = 3;

    /// <summary>For art that is not there by then. A large drawing takes a frame.</summary>
    private const int MostFramesToWait = 15;

    /// <summary>Out of every other camera's sight.</summary>
    private const float Remoteness = 10000;

    /// <summary>For the cover alone: canvases are within every camera's sight, and would be drawn twice.</summary>
    private const int CoverLayer = 31;

    private static readonly PerGame<Callback?> _onStart = new();
    private static readonly PerGame<Callback?> _onFinished = new();

    private Camera _camera = null!;
    private SpriteRenderer _cover = null!;
    private Texture? _screenshot;
    private string _prevSceneName = "";
    private bool _isSwitching;

    /// <summary>Before anything of the old scene goes.</summary>
    public static event Callback? OnStart
    {
        add => _onStart.Value += value;
        remove => _onStart.Value -= value;
    }

    /// <summary>The scene that was asked for last.</summary>
    public string SceneName { get; private set; } = "";

    public static bool IsSwitching => Active && Instance._isSwitching;

    public Texture? Screenshot => _screenshot;

    /// <summary>The window is still what it was when the old picture was taken.</summary>
    [MemberNotNullWhen(true, nameof(_screenshot))]
    private bool FitsWindow => _screenshot?.Width == Screen.Width && _screenshot.Height == Screen.Height;

    /// <summary>Calls once the player sees the new scene; at once when he sees it already. For what a scene begins with.</summary>
    public static void CallWhenFinished(Callback callback)
    {
        if (IsSwitching)
            _onFinished.Value += callback;
        else
            callback();
    }

    /// <summary>While one switch is under way another is refused.</summary>
    public static void LoadScene(string sceneName) => Instance.LoadSceneWithTransition(sceneName);

    public static void ReloadScene() => LoadScene(Game.Current.Scenes.Active.Name);

    public static void LoadMainMenu() => LoadScene(Scenes.MainMenu);

    public static void LoadMainGame() => LoadScene(Scenes.MainGame);

    public static void LoadUnblockCar() => LoadMiniGame(Scenes.UnblockCar);

    public static void LoadMatchThree() => LoadMiniGame(Scenes.MatchThree);

    public static void LoadParkingJam() => LoadMiniGame(Scenes.ParkingJam);

    private static void LoadMiniGame(string sceneName)
    {
        SoundManager.DecreaseMusicVolume();
        LoadScene(sceneName);
    }

    protected override void OnAwake()
    {
        transform.Position = new Vector3(Remoteness, Remoteness, 0);
        _camera = gameObject.AddComponent<Camera>();
        (_camera.IsMain, _camera.Background, _camera.Depth, _camera.enabled) = (false, null, 1000, false);
        (gameObject.Layer, _camera.CullingMask) = (CoverLayer, 1 << CoverLayer);
        _cover = gameObject.AddComponent<SpriteRenderer>();
    }

    private void LoadSceneWithTransition(string sceneName)
    {
        if (_isSwitching)
        {
            Log.Info($"Scene {sceneName}: on the way to {SceneName} already");
            return;
        }
        _isSwitching = true;
        Messenger.Broadcast(EventID.StartLoadScene);
        var isNextLevel = sceneName == Scenes.MainGame;
        if (isNextLevel && SceneName is Scenes.MainMenu or Scenes.MainGame)
        {
            Transition.NextScene = sceneName;
            sceneName = Scenes.Transition;
        }
        (_prevSceneName, SceneName) = (SceneName, sceneName);
        _onFinished.Value = null;
        _onStart.Value?.Invoke();
        StartRoutine(isNextLevel && _prevSceneName == Scenes.Transition ? SwitchInTheOpen(sceneName) : SwitchUnderCover(sceneName));
    }

    /// <summary>From the scene that shows the way to a level.</summary>
    private IEnumerator<Pause> SwitchInTheOpen(string sceneName)
    {
        var load = Game.Current.Scenes.Load(sceneName);
        yield return Pause.Until(() => load.IsDone);
        Finish();
    }

    private IEnumerator<Pause> SwitchUnderCover(string sceneName)
    {
        var isFromLoading = _prevSceneName is "" or Scenes.Loading;
        // The loading scene stays until the level is there; a picture of it would only take time.
        if (!isFromLoading || sceneName != Scenes.MainGame)
            Cover();
        var load = Game.Current.Scenes.Load(sceneName);
        yield return Pause.Until(() => load.IsDone);
        _camera.IsOpaque = false;
        _camera.IsCurtain = true;
        var isFading = !isFromLoading && sceneName != Scenes.Transition;
        if (sceneName == Scenes.MainMenu && (isFromLoading || _prevSceneName == Scenes.MainGame))
            yield return Pause.RealSeconds(isFromLoading ? LoadingToMainMenuDelay : MainGameToMainMenuDelay);
        else
        {
            for (var frame = 0; isFading && frame < FramesToBegin; frame++)
                yield return Pause.NextFrame;
        }
        foreach (var wait in WaitForArt())
            yield return wait;
        _camera.IsCurtain = false;
        for (var time = 0f; isFading && FitsWindow && time < TransitionDuration; time += Clock.UnscaledDeltaTime)
        {
            FadeCover(time);
            yield return Pause.NextFrame;
        }
        Finish();
    }

    private static IEnumerable<Pause> WaitForArt()
    {
        for (var frame = 0; !Screen.IsComplete && frame < MostFramesToWait; frame++)
            yield return Pause.NextFrame;
    }

    /// <summary>What the window shows now fades into what it shows next. For a change of scenery within a scene.</summary>
    public static void CrossFade()
    {
        if (!IsSwitching)
            Instance.StartRoutine(Instance.FadeWithinScene());
    }

    private IEnumerator<Pause> FadeWithinScene()
    {
        Cover();
        // What is new below the cover begins in this frame, and is drawn from the next one on.
        yield return Pause.NextFrame;
        if (!_isSwitching)
        {
            (_camera.IsOpaque, _camera.IsCurtain) = (false, true);
            yield return Pause.NextFrame;
            foreach (var wait in WaitForArt())
                yield return wait;
            _camera.IsCurtain = _isSwitching;
        }
        for (var time = 0f; !_isSwitching && FitsWindow && time < TransitionDuration; time += Clock.UnscaledDeltaTime)
        {
            FadeCover(time);
            yield return Pause.NextFrame;
        }
        // A switch that has begun meanwhile has taken the cover over.
        if (!_isSwitching)
            _camera.enabled = false;
    }

    /// <summary>The old picture gives way slowly at first.</summary>
    private void FadeCover(float time) => _cover.Color = Color.White.WithAlpha(MathF.Cos(MathF.PI / 2 * time / TransitionDuration));

    private void Cover()
    {
        if (!FitsWindow)
        {
            _screenshot = new Texture(Screen.Width, Screen.Height);
            var size = new Vector2(Screen.Width, Screen.Height);
            _cover.Sprite = new Sprite("Screenshot", _screenshot, new Rect(default, size), size,
                new Vector2(0.5f), default, size.Y / (2 * _camera.OrthographicSize));
        }
        Screen.Capture(_screenshot);
        _cover.Color = Color.White;
        _camera.enabled = _camera.IsOpaque = true;
    }

    private void Finish()
    {
        _camera.enabled = false;
        _isSwitching = false;
        var callback = _onFinished.Value;
        _onFinished.Value = null;
        callback?.Invoke();
    }
}
