using Engine;

/// <summary>Fits the level info to what it shows, and keeps it in the middle of the window with all that hangs on it.</summary>
public sealed class SetLevelInfoSize : Component
{
    public const float StarsHeight = 130;

    private float? _normalHeight;

    public GameObject Content { get; set; } = null!;

    /// <summary>How far the character reaches above the sheet.</summary>
    public float FigureHeight { get; set; }

    public void SetSkin(bool isHard, bool hasStar, bool hasRanking)
    {
        var size = Content.Rect!.Size;
        _normalHeight ??= size.Y;
        foreach (var skin in GetComponents<IChangeSkin>())
            skin.ChangeSkin(isHard);
        Content.Sized(size.X, _normalHeight.Value - (hasStar ? 0 : StarsHeight))
            .Anchored(Anchor.Center, 0, ((hasRanking ? PanelRankingLevel.Height : 0) - FigureHeight) / 2);
    }
}
