namespace Nimbril;

/// <summary>An event in which the player collects points and spends them.</summary>
public abstract class SpentPointsRecord : BoardEventRecord
{
    protected int _points;
    protected int _totalPoints;

    protected enum Flags
    {
        Started = 0,
        PlayedTutorial,
        BoughtOffer1,
        BoughtOffer2,
        Ready,
        PlayedTutorial2,
        Ended = 10,
    }

    /// <summary>Not yet spent.</summary>
    public int Points => _points;
    public int TotalPoints => _totalPoints;

    public override bool Ready { get => IsOn(Flags.Ready); set => SetOn(Flags.Ready, value); }
    public override bool Started { get => IsOn(Flags.Started); set => SetOn(Flags.Started, value); }
    public override bool Ended { get => IsOn(Flags.Ended); set => SetOn(Flags.Ended, value); }
    public bool PlayedTutorial { get => IsOn(Flags.PlayedTutorial); set => SetOn(Flags.PlayedTutorial, value); }
    public bool BoughtOffer1 { get => IsOn(Flags.BoughtOffer1); set => SetOn(Flags.BoughtOffer1, value); }
    public bool BoughtOffer2 { get => IsOn(Flags.BoughtOffer2); set => SetOn(Flags.BoughtOffer2, value); }

    /// <summary>Points that are spent stay in the total.</summary>
    public void SetPoints(int points)
    {
        if (points > _points)
            Set(ref _totalPoints, _totalPoints + points - _points);
        Set(ref _points, points);
    }
}
