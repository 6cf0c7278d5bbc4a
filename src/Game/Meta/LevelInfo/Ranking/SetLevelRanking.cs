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

    /// <summary>What is shown and hidden: the panel itself may have moved on to another popup.</summary>
    public GameObject RankingParent { set => Content = value.Hidden(); }

    public void OnShowRanking(int level)
    {
        Content!.SetActive(true);
        PanelHelper.ShowRankingGroup(level, Content.transform)?.Anchored(Anchor.Center).Scaled(1);
        _growing.OrNull()?.Destroy();
        var growing = Scale.Create(Content, 0, 1, Duration, Easers.BackOut);
        Content.Scaled(0);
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
