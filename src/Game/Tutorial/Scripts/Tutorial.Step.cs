using System.Collections.Generic;
using Nimbril.Tutorials;

namespace Nimbril;

/// <content>The steps, and how actions become them.</content>
public partial class Tutorial
{
    private const int HintRepeatCount = 3;

    private readonly List<CarType> _carTypes = [];

    /// <summary>Calls its continuation exactly once, at once or later.</summary>
    public delegate void Handler(Callback next);

    /// <summary>One turn of a tutorial. The handlers stand in the order in which they run.</summary>
    public sealed class Step
    {
        /// <summary>Null for a step that asks for no move.</summary>
        public DeployCar? Move { get; init; }

        /// <summary>Its car is a special one, which is not queued: an earlier move has to make it.</summary>
        public bool MergedSpecialCar => Move is not null && Move.CarType.IsSpecialCar();

        /// <summary>The player moves freely in this turn.</summary>
        public bool SkipTutorial { get; set; }

        /// <summary>The hint shows the hand without a ghost car.</summary>
        public bool SkipDeployCar { get; init; }

        /// <summary>Its name in the analytics.</summary>
        public string? TutorialType { get; set; }

        public Handler? NewMoveHandler { get; set; }

        public Handler? ShowCarFinishedHandler { get; set; }

        public Handler? StartMoveHandler { get; set; }

        public Handler? StartTutorialHandler { get; set; }
    }

    public Queue<Step> Steps { get; } = [];

    /// <summary>It only sets the first cars.</summary>
    public bool OnlyPush { get; private set; } = true;

    /// <summary>The first cars of the level.</summary>
    public List<CarType> GetCarTypes() => _carTypes;

    public void PushCar(CarType carType) => _carTypes.Add(carType);

    public void PushCars(IEnumerable<CarType> carTypes) => _carTypes.AddRange(carTypes);

    public Step DeployCar(DeployCar deployCar, bool skipDeployCar)
    {
        var step = AddStep(new Step { Move = deployCar, SkipDeployCar = skipDeployCar });
        if (!step.MergedSpecialCar)
            PushCar(deployCar.CarType);
        return step;
    }

    public Step HintCar(HintCar hintCar)
    {
        PushCar(hintCar.CarType);
        var step = AddStep(new Step());
        step.ShowCarFinishedHandler = next => Run(step.StartTutorialHandler, () =>
        {
            LetGo(step);
            if (Board.Instance.GetCell(hintCar.Row, hintCar.Column) is { } cell)
                MainGame.Instance.ForceHint(cell, HintRepeatCount, hintCar.FlipHand);
            next();
        });
        return step;
    }

    /// <summary>The tutorial ends with this, when the turn's car stands ready.</summary>
    public void LastStep(Handler? handler) => Steps.Enqueue(new Step { ShowCarFinishedHandler = Ending(handler) });

    /// <summary>The tutorial ends with this, before the turn's car comes.</summary>
    public void LastStep2(Handler? handler) => Steps.Enqueue(new Step { NewMoveHandler = Ending(handler) });

    public Step AddStep(Step step)
    {
        OnlyPush = false;
        Steps.Enqueue(step);
        return step;
    }

    private Handler Ending(Handler? handler) => next =>
    {
        CurrentStep = null;
        Run(handler, next);
    };

    private static void Run(Handler? handler, Callback next)
    {
        if (handler is null)
            next();
        else
            handler(next);
    }
}
