using Engine;
using Nimbril;

public abstract partial class LevelInfo
{
    private const float Width = 610;
    private const float InnerWidth = 526;
    private const float GoalHeight = 164;

    /// <summary>From the bottom up, so that the sheet can lose its stars without anything else moving.</summary>
    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(Width, height: 0);
        var sheet = panel.GetChild(PopupBuilding.SheetName, includeInactive: true)!;
        panel.Button("StartButton", ColorType.Green, TextID.Play, OnClickButton, 52, "icons/icon-play").WithPrice()
            .Sized(380, 116).Anchored(Anchor.Bottom, 0, 42).OnEnter();
        panel.VideoButton();

        var y = 170f;
        if (HasBeginBoosters)
            popup.AddComponent<BeginBoosters>().Build(AddRow("BeginBoosters", 158));
        if (HasWinStreak)
            popup.AddComponent<LevelInfoWinStreak>().Build(AddRow("WinStreak", 92));
        y += 26;
        var goal = AddRow("Goal", GoalHeight).Image("ui/panel-inset");
        var target = popup.AddComponent<SetLevelTarget>();
        target.Build(goal);
        popup.AddComponent<SetExtraLevelInfo>().Build(goal);
        popup.AddComponent<SetLevelStar>().Build(AddRow("Stars", SetLevelInfoSize.StarsHeight - 8));

        panel.Sized(Width, y + 70);
        panel.Ribbon();
        panel.CloseButton();
        LoginFacebookHelper.AddTo(panel);
        var figureScale = HasBeginBoosters ? 0.66f : HasWinStreak ? 0.84f : 1;
        var figure = panel.Warden(CharacterAnimation.Normal).Pivoted(Anchor.Bottom).Scaled(figureScale);
        popup.With<SetTargetCharacter>(part => part.Character = figure.GetComponentInChildren<SetCharacter>(includeInactive: true)!)
            .With<SetLevelRanking>(part => part.RankingParent = panel.AddRankingPlace())
            .With<PopupLevelInfoSkin>(skin => (skin.Board, skin.BoardTarget, skin.Description) = (sheet, goal, target.Description))
            .With<SetLevelInfoSize>(size => (size.Content, size.FigureHeight) = (panel, 330 * figureScale));

        GameObject AddRow(string name, float height)
        {
            var row = panel.RectChild(name).Sized(InnerWidth, height).Anchored(Anchor.Bottom, 0, y);
            y += height + 8;
            return row;
        }
    }
}
