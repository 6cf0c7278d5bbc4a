namespace Nimbril;

/// <summary>A player who comes from the level of an event is led back to that event's map.</summary>
[MenuStep(140, MenuStepKind.Must)]
internal sealed class ReturnToEventStep : MenuStep
{
    public override bool IsDue => Visit.CameFrom is not (LevelType.Saga or LevelType.Master);

    public override void Run(Callback done)
    {
        MainGame.LevelType = LevelType.Saga;
        switch (Visit.CameFrom)
        {
            case LevelType.Rush or LevelType.Adventure:
                OfferStep.IsDueAfterChallenge = true;
                Visit.StayQuiet();
                PanelHelper.ShowChallengePopup(done);
                break;
            case LevelType.ParkingJam:
                Visit.StayQuiet();
                PanelHelper.ShowMiniEventPopup(done);
                break;
            default:
                done();
                break;
        }
    }
}
