/*
 * Puts the ranking into the menu as a tab. CanOpen needs both the remote switch and the player's
 * level; without them the tab is built locked, and ShowInstead tells the player why.
 */
using Engine;

namespace Nimbril;

[MenuPage(MainPanelID.Ranking, 20)]
internal sealed class RankingPage : MenuPage
{
    public override string Icon => "icons/icon-podium";

    public override TextID Title => TextID.Title_Ranking;

    public override bool CanOpen
        => RemoteConfig.ActiveRanking && GamePrefs.MaxLevel >= LevelUnlockFunctionScriptableObject.LevelUnlockRanking;

    public override void BuildTab(GameObject tab)
    {
        // Read once, while the tab is built.
        if (!CanOpen)
            tab.Lock();
        tab.RectChild("Announced").Sized(84, 84).Hidden().With<UnlockRanking>().AddComponent<UnlockFunctionBehaviour>()
            .Build(content: null, UIFactory.GetUnlockIcon(UnlockFunctionType.UnlockRanking), hideOnJumpComplete: true);
    }

    public override void ShowInstead()
    {
        // The switch is tested first, so that a ranking that is turned off names no level to
        // reach.
        if (!RemoteConfig.ActiveRanking)
            PanelHelper.ShowNoticeMessage(TextID.Text_Coming_Soon);
        else
            PanelHelper.ShowUnlockAtLevel(LevelUnlockFunctionScriptableObject.LevelUnlockRanking);
    }

    public override void Build(GameObject page)
        => PanelHelper.GetInstance<IRanking>(page.transform)?.gameObject.Stretched().SetActive(true);
}

/// <summary>Where the icon of the announcement lands.</summary>
public sealed class UnlockRanking : UnlockFunction
{
    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.UnlockRanking;
}
