using Engine;
using Nimbril;

public interface ISetWinStreak
{
    /// <param name="streakRewards">The points that the row adds to a win.</param>
    void SetStreak(int currentStreak, int maxStreak, int streakRewards, Sprite? streakIcon);
}

/// <summary>How many levels the player has won in a row, and what that brings.</summary>
public sealed class LevelInfoWinStreak : Component, ISetWinStreak
{
    private const float BarWidth = 340;

    private readonly GameObject[] _streakBarDashes = new GameObject[9];
    private GameObject _textStreak = null!;
    private GameObject _textStreakReward = null!;
    private Image _streakIcon = null!;
    private FillBar _sliderBar = null!;
    private int _currentStreak = -1;

    public void Build(GameObject row)
    {
        row.RectChild("Label").Sized(BarWidth, 38).Anchored(Anchor.Top, 14, 0).Text(TextID.Win_streak, 28, PopupBuilding.Ink);
        var track = row.RectChild("Bar").Image("ui/bar-track").Sized(BarWidth, 42).Anchored(Anchor.Bottom, 14, 8);
        _sliderBar = track.RectChild("Fill").Image("ui/bar-fill").AddComponent<FillBar>();
        for (var i = 0; i < _streakBarDashes.Length; i++)
            _streakBarDashes[i] = track.RectChild("Dash").Image(Color.White.WithAlpha(0.5f)).Sized(4, 28).Hidden();
        _textStreak = track.RectChild("Count").Stretched().Text("", 26, UIFactory.GetTextMeshMaterial(ColorType.Non));
        var icon = row.RectChild("Icon").Image("icons/icon-medal-bronze").Sized(88, 88).Anchored(Anchor.Left, 4, 0);
        _streakIcon = icon.GetComponent<Image>()!;
        _textStreakReward = icon.RectChild("Reward").Sized(90, 36).Anchored(Anchor.Bottom, 12, -6)
            .Text("", 28, UIFactory.GetTextMeshMaterial(ColorType.Non));
        row.IconButton("InfoButton", ColorType.Blue, "icons/icon-info", ClickButtonInfo).Sized(66, 68).Anchored(Anchor.BottomRight, 0, -4);
    }

    public void SetStreak(int currentStreak, int maxStreak, int streakRewards, Sprite? streakIcon)
    {
        if (currentStreak == _currentStreak)
            return;
        _currentStreak = currentStreak;
        PanelHelper.SetText(_textStreak, "{0}/{1}", currentStreak, maxStreak);
        PanelHelper.SetText(_textStreakReward, Configs.FORMAT_ADD_ITEM, streakRewards);
        _textStreakReward.SetActive(streakRewards > 0);
        _streakIcon.Sprite = streakIcon ?? _streakIcon.Sprite;
        _streakIcon.Material = streakRewards > 0 ? null : UIFactory.DisabledMaterial;
        _sliderBar.Amount = maxStreak > 0 ? (float)currentStreak / maxStreak : 0;
        for (var step = 1; step <= _streakBarDashes.Length; step++)
            _streakBarDashes[step - 1].Anchored(Anchor.Left, step * BarWidth / int.Max(1, maxStreak) - 2).SetActive(step < maxStreak);
    }

    public void ClickButtonInfo()
        => PanelHelper.StartClosePopup(gameObject,
            () => PanelHelper.ShowPopupWinStreakInfo(() => PanelHelper.StartOpenPopup(gameObject, null)));
}
