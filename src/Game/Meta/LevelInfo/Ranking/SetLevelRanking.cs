using Engine;
using Nimbril;
using Nimbril.Actions;

public interface ISetLevelRanking
{
    void OnShowRanking(int level);
}

/// <summary>Hangs the scene's one ranking panel below its popup.</summary>
public sealed class SetLevelRanking : LevelInfoPart, ISetLevelRanking
{
    private const float Delay = 0.2f;
    private const float Duration = 0.35f;

    private ActionBehaviour? _growing;

    /// <summary>What grows: the panel itself may have moved on to another popup, and the popup fits itself to the place.</summary>
    private GameObject _holder = null!;

    /// <summary>Its place, which is shown and hidden.</summary>
    public GameObject RankingParent
    {
        set
        {
            Content = value.Hidden();
            _holder = value.RectChild("Holder").Stretched();
        }
    }

    public void OnShowRanking(int level)
    {
        Content!.SetActive(true);
        PanelHelper.ShowRankingGroup(level, _holder.transform)?.Anchored(Anchor.Center).Scaled(1);
        _growing.OrNull()?.Destroy();
        var growing = Scale.Create(_holder, 0, 1, Duration, Easers.BackOut);
        _holder.Scaled(0);
        _growing = this.PlayAction(Sequence.Create(Delay, growing));
    }
}

internal static class LevelRankingBuilding
{
    /// <summary>Below the sheet.</summary>
    public static GameObject AddRankingPlace(this GameObject panel)
        => panel.RectChild("Ranking").Sized(PanelRankingLevel.Width, PanelRankingLevel.Height)
            .Anchored(Anchor.Bottom, 0, -PanelRankingLevel.Height);
}
