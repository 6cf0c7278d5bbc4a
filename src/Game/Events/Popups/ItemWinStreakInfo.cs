using Engine;
using Nimbril;

public interface IItemWinStreak
{
    /// <param name="icon">Null keeps the picture.</param>
    void SetData(string bonus, Sprite? icon, bool isTicked);
}

/// <summary>What this many wins in a row add to the next win. All steps but the player's are pale.</summary>
public sealed class ItemWinStreakInfo : Component, IItemWinStreak
{
    private GameObject _textWins = null!;
    private GameObject _textBonus = null!;
    private Image _icon = null!;
    private GameObject _tick = null!;
    private GameObject _cover = null!;

    public void Build()
    {
        gameObject.Image("ui/panel-blue").Sized(166, 220);
        _icon = gameObject.RectChild("Icon").Image("icons/icon-medal-gold").Sized(120, 120).Anchored(Anchor.Top, 0, -22)
            .GetComponent<Image>()!;
        _cover = gameObject.RectChild("Cover").Image("ui/panel-inset").Stretched();
        _cover.GetComponent<Image>()!.Color = Color.White.WithAlpha(0.35f);
        _textBonus = gameObject.RectChild("Bonus").Sized(130, 56).Anchored(Anchor.Bottom, 0, 20).Number(46, ColorType.Non);
        _textWins = gameObject.RectChild("Badge").Image("ui/badge").Sized(50, 50).Anchored(Anchor.TopLeft, -8, 12)
            .RectChild("Wins").Stretched().Text("", 28, UIFactory.GetTextMeshMaterial(ColorType.Red));
        _tick = gameObject.RectChild("Tick").Image("ui/badge-tick").Sized(60, 60).Anchored(Anchor.TopRight, 12, 16);
    }

    public void SetWins(int wins) => PanelHelper.SetText(_textWins, wins);

    public void SetData(string bonus, Sprite? icon, bool isTicked)
    {
        PanelHelper.SetText(_textBonus, bonus);
        _icon.Sprite = icon ?? _icon.Sprite;
        _tick.SetActive(isTicked);
        _cover.SetActive(!isTicked);
    }
}
