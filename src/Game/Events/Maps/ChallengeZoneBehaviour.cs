using Engine;

namespace Nimbril;

/// <summary>What the zones of one kind of map have in common.</summary>
public interface IChallengeZoneBehaviour
{
    int LevelPerZone { get; }

    /// <summary>The frame of the map, which shows a chest's bubble.</summary>
    IBaseSagaPopup? BaseSagaPopup { get; }

    Sprite? GetChestIcon(int indexZone);
}

public abstract class ChallengeZoneBehaviour : IChallengeZoneBehaviour
{
    public abstract int LevelPerZone { get; }

    public abstract IBaseSagaPopup? BaseSagaPopup { get; }

    public virtual Sprite? GetChestIcon(int indexZone) => UIFactory.GetRushChets(indexZone);

    protected static IBaseSagaPopup? Find<T>() where T : class, Pellwright.IPopup
        => PanelHelper.GetInstance<T>(autoSpawn: false)?.GetComponent<IBaseSagaPopup>();
}

public class RushZone : ChallengeZoneBehaviour
{
    public override int LevelPerZone => RushConfig.LevelsPerStage;

    public override IBaseSagaPopup? BaseSagaPopup => Find<IPopupChallenge>();
}

public sealed class AdventureZone : RushZone
{
    public override int LevelPerZone => AdventureConfig.LevelsPerStage;

    public override Sprite? GetChestIcon(int indexZone) => UIFactory.GetAdventureChets(indexZone);
}

public class MiniEventZone : ChallengeZoneBehaviour
{
    public override int LevelPerZone => ParkingJamConfig.LevelsPerStage;

    public override IBaseSagaPopup? BaseSagaPopup => Find<IPopupMinEvent>();
}
