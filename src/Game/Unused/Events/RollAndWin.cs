namespace Nimbril;

/// <summary>A track of dice fields on which every level is free. No event has one.</summary>
public abstract class RollAndWin : ChallengeBehaviour
{
    protected override IChallengeZoneBehaviour ZoneBehaviour { get; } = new DiceZone();

    protected override bool CanPlay => true;
}
