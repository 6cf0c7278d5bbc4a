using System;
using System.Globalization;
using Engine;

namespace Nimbril;

/// <summary>The score on its way to three stars.</summary>
public sealed class ScoreBar : Component
{
    private const float FillSpeed = 6;

    /// <summary>The last star stands a little before the end.</summary>
    private const float LastStar = 0.95f;

    private float _shown;
    private int _stars;
    private LevelData? _level;

    public FillBar Fill { get; set; } = null!;

    public UiText Number { get; set; } = null!;

    public Image[] Stars { get; } = new Image[3];

    protected override void OnFrame()
    {
        if (!MainGame.Active || MainGame.Instance.LevelData is not { } level)
            return;
        if (_level != level)
            PlaceStars(_level = level);
        var score = MainGame.Instance.Score;
        if (Math.Abs(score - _shown) < 0.5f)
            return;
        _shown = Math.Abs(score - _shown) < 5 ? score : _shown + (score - _shown) * Math.Min(FillSpeed * Clock.DeltaTime, 1);
        Number.Text = ((int)_shown).ToString(CultureInfo.InvariantCulture);
        Fill.Amount = _shown / Math.Max(level.Score3, 1) * LastStar;
        ShowStars(level);
    }

    private void PlaceStars(LevelData level)
    {
        Fill.Amount = 0;
        ReadOnlySpan<int> scores = [level.Score1, level.Score2, level.Score3];
        for (var i = 0; i < Stars.Length; i++)
        {
            var part = LastStar * scores[i] / Math.Max(level.Score3, 1);
            Stars[i].gameObject.Anchored(Anchor.Left, gameObject.Rect!.Size.X * part - 29, 2);
        }
    }

    private void ShowStars(LevelData level)
    {
        var stars = level.GetStars((int)_shown);
        for (; _stars < stars; _stars++)
        {
            Stars[_stars].Sprite = Resources.Load<Sprite>("icons/icon-star-full");
            Entity.PlayHighlight(Stars[_stars].gameObject);
        }
    }
}
