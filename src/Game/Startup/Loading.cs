using System;
using System.Threading.Tasks;
using Engine;
using Pellwright.Server;

namespace Nimbril;

/// <summary>
/// Starts the game, step by step. Each step begins the next when it is done; one that gets no answer is left behind after
/// a while, as the game can be played without any of them but the player's own values. The network is asked first and
/// waited for late, and only for a moment.
/// </summary>
public sealed partial class Loading : Component
{
    private const float StepTimeout = 10;
    private const float NetworkTimeout = 0.5f;

    /// <summary>Quick steps share a frame; so many seconds of one they may take.</summary>
    private const double FrameShare = 0.01;

    private static readonly PerGame<bool> _isPassed = new();

    private (string Name, Callback<Callback> Run)[] _steps = [];
    private int _step = -1;
    private double _frameStart;

    /// <summary>Fills with the steps.</summary>
    public FillBar Bar { get; set; } = null!;

    /// <summary>Restarts the game from here, for another player or after a command of the server.</summary>
    public static void Reload() => TransitionManager.LoadScene(Scenes.Loading);

    /// <summary>The picture comes first.</summary>
    protected override void OnStarted() => Game.Current.Post(Begin);

    private void Begin()
    {
        if (!this.Exists())
            return;
        Task.Run(ConfigFile.Prepare);
        var isFirst = !_isPassed.Value;
        var clock = Begin("clock", done => StartClock(isFirst, done));
        var connection = Begin("connection", static done => InternetChecker.Init(() => done(), timeout: 1));
        _steps =
        [
            ("remote configuration", static done => RemoteConfig.Init(true, _ => done())),
            ("catalogues", Preload),
            ("clock", clock),
            ("connection", connection),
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
            TransitionManager.CallWhenFinished(GoOn);
            return;
        }
        if (Clock.RealTime < _frameStart + FrameShare)
            RunStep();
        else
            Manager.Instance.CallOnUpdate(BeginFrame);
    }

    private void BeginFrame()
    {
        _frameStart = Clock.RealTime;
        RunStep();
    }

    /// <summary>Begins something now. The step that waits for it doesn't wait long.</summary>
    private static Callback<Callback> Begin(string name, Callback<Callback> run)
    {
        var isDone = false;
        Callback? onDone = null;
        Try(name, run, () =>
        {
            isDone = true;
            onDone?.Invoke();
        });
        return done =>
        {
            onDone = done;
            Manager.Instance.DelayCall(isDone ? 0 : NetworkTimeout, done);
        };
    }

    private static void Try(string name, Callback<Callback> run, Callback done)
    {
        try
        {
            run(done);
        }
        catch (Exception fault)
        {
            Log.Error($"Loading: the {name} failed: {fault}");
            done();
        }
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
        Try(name, run, Finish);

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
