using Engine;

/// <content>The best three of a level.</content>
public static partial class PanelHelper
{
    /// <summary>A scene has one such panel; it moves to whoever asks for it.</summary>
    public static GameObject? ShowRankingGroup(int level, Transform parent)
    {
        var ranking = GetInstance<ILevelRanking>(parent);
        ranking?.Show(level);
        return ranking?.gameObject;
    }
}
