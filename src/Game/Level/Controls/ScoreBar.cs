using System;
using System.Globalization;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>The score on its way to three stars.</summary>
public sealed class ScoreBar : Component
{
    private const float FillSpeed = 6;

    /// <summary>The last star stands a little before the end.</summary>
    private const float LastStar = 0.97f;

    private const float NumberMargin = 12;
    private const float MinNumberWidth = 60;
    private const float MaxNumberWidth = 130;

    private const float StampScale = 1.6f;
    private const float StampTime = 0.3f;

    private static readonly NumberFormatInfo spaced = new() { NumberGroupSeparator = " " };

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
        Number.Text = ((int)_shown).ToString("#,0", spaced);
        Fill.Amount = _shown / Math.Max(level.Score3, 1) * LastStar;
        ShowStars(level);
    }

    private void PlaceStars(LevelData level)
    {
        Fill.Amount = 0;
        var (width, star) = (gameObject.Rect!.Size.X, Stars[0].gameObject.Rect!.Size.X);
        ReadOnlySpan<int> scores = [level.Score1, level.Score2, level.Score3];
        for (var i = 0; i < Stars.Length; i++)
            Stars[i].gameObject.Anchored(Anchor.Left, width * LastStar * scores[i] / Math.Max(level.Score3, 1) - star / 2, 2);
        // The number stands before the first star, as well as it fits.
        var free = Math.Clamp(width * LastStar * level.Score1 / Math.Max(level.Score3, 1) - star / 2 - NumberMargin, MinNumberWidth, MaxNumberWidth);
        Number.gameObject.Sized(free, Number.gameObject.Rect!.Size.Y).Anchored(Anchor.Left, NumberMargin);
    }

    private void ShowStars(LevelData level)
    {
        var stars = level.GetStars((int)_shown);
        for (; _stars < stars; _stars++)
            Stamp(Stars[_stars]);
    }

    private void Stamp(Image star)
    {
        star.Sprite = Resources.Load<Sprite>("icons/icon-star-full");
        star.gameObject.PlayAction(Scale.Create(star.gameObject, StampScale, 1, StampTime, Easers.BackOut));
        SoundManager.PlaySound(SoundFactory.GetWinStar(_stars));
        EffectHelper.Create(EffectFactory.Instance?.ScoreStar, star.transform.Position with { Z = 0 })?.ShowAboveInterface();
    }
}
