using System;
using Engine;
using Pellwright.Server;

namespace Nimbril;

/// <summary>
/// Starts the game, step by step. Each step begins the next when it is done; one that gets no answer is left behind after
/// a while, as the game can be played without any of them but the player's own values.
/// </summary>
public sealed partial class Loading : Component
{
    private const float StepTimeout = 10;

    private static readonly PerGame<bool> _isPassed = new();

    private (string Name, Callback<Callback> Run)[] _steps = [];
    private int _step = -1;

    /// <summary>Fills with the steps.</summary>
    public FillBar Bar { get; set; } = null!;

    /// <summary>Restarts the game from here, for another player or after a command of the server.</summary>
    public static void Reload() => TransitionManager.LoadScene(Scenes.Loading);

    protected override void OnStarted()
    {
        var isFirst = !_isPassed.Value;
        _steps =
        [
            ("clock", done => StartClock(isFirst, done)),
            ("connection", static done => InternetChecker.Init(() => done(), timeout: 1)),
            ("remote configuration", static done => RemoteConfig.Init(true, _ => done())),
            .. GetPreloads(),
            ("version", OfferUpdate),
            ("game server", static done => ServerHelper.Init(() => done())),
            ("player", LoadPlayer),
            ("services", done => StartServices(isFirst, done)),
        ];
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
            GoOn();
            return;
        }
        // A frame for each, so that the bar can be seen to fill.
        Manager.Instance.CallOnUpdate(RunStep);
    }

    private void RunStep()
    {
        var (name, run) = _steps[_step];
        var isDone = false;
        DelayCallHandle? timeLimit = null;
        timeLimit = Manager.Instance.DelayCallReturn(StepTimeout, () =>
        {
            Log.Warning($"Loading: no answer from the {name}; the game goes on without.");
            Finish();
        });
        try
        {
            run(Finish);
        }
        catch (Exception fault)
        {
            Log.Error($"Loading: the {name} failed: {fault}");
            Finish();
        }

        void Finish()
        {
            if (isDone || !this.Exists())
                return;
            isDone = true;
            Manager.StopDelayCall(ref timeLimit);
            Next();
        }
    }
}
