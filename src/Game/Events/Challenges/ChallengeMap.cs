using System;
using Engine;
using Pellwright;

namespace Nimbril;

public interface IRush : IPool;

public interface IAdventure : IPool;

public interface IHalloween : IPool;

/// <summary>The map of the current challenge.</summary>
public abstract class ChallengeMap : ChallengeBehaviour
{
    protected override void ShowRush()
    {
        if (RushManager.HasOwedRewards)
            RushManager.ShowOwedRewards(base.ShowRush);
        else
            base.ShowRush();
    }

    /// <summary>The card may have stood open until the time was up. Then the next challenge takes over the map.</summary>
    protected override void OnPlay(int level)
    {
        if (!_IsEnded)
            base.OnPlay(level);
    }
}

public sealed class Rush : ChallengeMap, IRush
{
    public override Type PoolType => typeof(IRush);

    protected override EventScenery Scenery => EventScenery.Of(ChallengeType.Rush);

    protected override IChallengeZoneBehaviour ZoneBehaviour { get; } = new RushZone();

    protected override bool CanPlay => true;

    protected override bool _IsResetOnLose => true;
}

public class Adventure : ChallengeMap, IAdventure
{
    public override Type PoolType => typeof(IAdventure);

    protected override EventScenery Scenery => EventScenery.Of(ChallengeType.Adventure);

    protected override IChallengeZoneBehaviour ZoneBehaviour { get; } = new AdventureZone();

    protected override bool CanPlay => GamePrefs.HasTicket;

    protected override void ShowPopupRefill()
    {
        PathTypeIDWrap.MenuRefillTicket2();
        PanelHelper.ShowRefillAdventureTicket<IBuyTicketMainMenu>(SceneID.MainMenu, null, null);
    }
}

/// <summary>An adventure for which no tickets are sold. No event asks for it.</summary>
public sealed class Halloween : Adventure, IHalloween
{
    public override Type PoolType => typeof(IHalloween);

    protected override void ShowPopupRefill() { }
}

[PoolTemplate(typeof(IRush), "Map/Rush")]
internal sealed class RushTemplate : Template
{
    public override void Build(GameObject root) => ChallengeBehaviour.Build<Rush>(root).With<SkinChallengeSaga>();
}

[PoolTemplate(typeof(IAdventure), "Map/Adventure")]
internal sealed class AdventureTemplate : Template
{
    public override void Build(GameObject root) => ChallengeBehaviour.Build<Adventure>(root).With<SkinChallengeSaga>();
}

[PoolTemplate(typeof(IHalloween), "Map/Halloween")]
internal sealed class HalloweenTemplate : Template
{
    public override void Build(GameObject root) => ChallengeBehaviour.Build<Halloween>(root).With<SkinChallengeSaga>();
}
