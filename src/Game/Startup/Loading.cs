using System;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>
/// Starts the game by running every <see cref="LoadingStep"/>. One that fails or gets no answer is left behind, as the
/// game can be played without any of them but the player's own values.
/// </summary>
public sealed class Loading : Component
{
    /// <summary>Quick steps share a frame; so many seconds of one they may take.</summary>
    private const double FrameShare = 0.003;

    /// <summary>In seconds. Longer than a start usually waits, so that no message flashes up.</summary>
    private const float MessageDelay = 1.2f;

    private static readonly PerGame<bool> _isPassed = new();
    private static readonly PerGame<int?> _startLevel = new();

    private LoadingStep[] _steps = [];
    private int _step = -1;
    private double _frameStart;
    private GameObject? _message;

    /// <summary>Fills with the steps.</summary>
    public FillBar Bar { get; set; } = null!;

    /// <summary>For trying the game out: the next player who is loaded jumps to this level.</summary>
    public static int? StartLevel { get => _startLevel.Value; set => _startLevel.Value = value; }

    /// <summary>The game has been loaded once in this run.</summary>
    internal static bool IsPassed => _isPassed.Value;

    /// <summary>A new player goes from level to level.</summary>
    internal static bool HasMap => GamePrefs.SagaUnlocked;

    /// <summary>Restarts the game from here, for another player or after a command of the server.</summary>
    public static void Reload() => TransitionManager.LoadScene(Scenes.Loading);

    /// <summary>The picture comes first.</summary>
    protected override void OnStarted() => Game.Current.Post(Begin);

    private void Begin()
    {
        if (!this.Exists())
            return;
        _steps = [.. OrderedAttribute.Create<LoadingStep, LoadingStepAttribute>().Select(static found => found.Item)];
        foreach (var step in _steps)
        {
            try
            {
                step.Prepare();
            }
            catch (Exception fault)
            {
                Log.Error($"{step.GetType().Name} failed: {fault}");
            }
        }
        Next();
    }

    private void Next()
    {
        _step++;
        Bar.Amount = _step / (float)_steps.Length;
        if (_step == _steps.Length)
        {
            _isPassed.Value = true;
            Log.Info("Loaded");
            TransitionManager.CallWhenFinished(GoOn);
            return;
        }
        if (Clock.RealTime < _frameStart + FrameShare)
            RunStep();
        else
            Game.Current.Post(BeginFrame);
    }

    private void BeginFrame()
    {
        _frameStart = Clock.RealTime;
        RunStep();
    }

    private void RunStep()
    {
        var index = _step;
        var step = _steps[index];
        DelayCallHandle? timeLimit = null, message = null;
        if (step.TimeLimit is { } seconds)
        {
            timeLimit = Manager.Instance.DelayCallReturn(seconds, () =>
            {
                Log.Warning($"Loading: no answer from {step.GetType().Name}; the game goes on without.");
                Finish();
            });
        }
        if (step.Message != TextID.Blank_Text)
            message = Manager.Instance.DelayCallReturn(MessageDelay, () => ShowMessage(step.Message));
        step.RunIfDue(Finish);

        void Finish()
        {
            Manager.StopDelayCall(ref timeLimit);
            Manager.StopDelayCall(ref message);
            if (_step == index && this.Exists())
                Next();
        }
    }

    private void ShowMessage(TextID message)
        => _message ??= gameObject.RectChild("Message").Sized(690, 60).Anchored(Anchor.Bottom, 0, 200).Text(message, 36, ColorType.Blue);

    /// <summary>To the map once the player has one, else on with the level.</summary>
    private static void GoOn()
    {
        if (HasMap)
            TransitionManager.LoadMainMenu();
        else
            GameController.PlayCurrentLevel();
    }
}
