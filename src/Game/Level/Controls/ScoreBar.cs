/*
 * Draws the score as a bar, a number and three stars. OnFrame moves _shown towards the game's
 * score and derives all three from it, so a star is stamped when the bar gets there, not when the
 * points are earned. SetStars supplies the places between which GetPlace interpolates.
 */
using System;
using System.Globalization;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>The score on its way to three stars.</summary>
public sealed class ScoreBar : Component
{
    private const float FillSpeed = 6;

    /// <summary>The last star must land before the bar slides away.</summary>
    private const float LastFillSpeed = 20;

    private const float StampScale = 1.6f;
    private const float StampTime = 0.3f;

    private static readonly NumberFormatInfo _spaced = new() { NumberGroupSeparator = " " };

    /// <summary>Where the stars stand, as parts of the bar: apart, however close their scores are.</summary>
    private float[] _places = [0, 0, 1];

    private float _shown;
    private int _stars;

    public FillBar Fill { get; set; } = null!;

    public UiText Number { get; set; } = null!;

    public Image[] Stars { get; } = new Image[3];

    /// <summary>Their places, as parts of the bar.</summary>
    public void SetStars(GameObject bar, params float[] places)
    {
        _places = places;
        for (var i = 0; i < Stars.Length; i++)
            Stars[i].gameObject.Anchored(Anchor.Left, bar.Rect!.Size.X * places[i] - Stars[i].gameObject.Rect!.Size.X / 2, 2);
        // The track may have another length now.
        Fill.Amount = 0;
        // Redrawn here because OnFrame returns early once _shown has caught up with the score.
        if (_shown > 0)
            Fill.Amount = GetPlace(MainGame.Instance.LevelData, _shown);
    }

    protected override void OnFrame()
    {
        if (!MainGame.Active || MainGame.Instance.LevelData is not { } level)
            return;
        var score = MainGame.Instance.ShownScore;
        if (Math.Abs(score - _shown) < 0.5f)
            return;
        var speed = MainGame.Instance.IsEnded ? LastFillSpeed : FillSpeed;
        // Closes a share of the gap each frame: at speed 6 and 1/60 second, a gap of 1000 shrinks
        // by 100. The cap of 1 prevents overshooting after a long frame, and a gap under 5 is
        // closed at once.
        _shown = Math.Abs(score - _shown) < 5 ? score : _shown + (score - _shown) * Math.Min(speed * Clock.DeltaTime, 1);
        Number.Text = ((int)_shown).ToString("#,0", _spaced);
        Fill.Amount = GetPlace(level, _shown);
        ShowStars(level);
    }

    /// <summary>Reaches each star exactly with its score.</summary>
    private float GetPlace(LevelData level, float score)
    {
        ReadOnlySpan<int> scores = [level.Score1, level.Score2, level.Score3];
        var (lastScore, lastPlace) = (0f, 0f);
        for (var i = 0; i < _places.Length; i++)
        {
            // With scores 100, 200, 400 at places 0.3, 0.6, 1, a score of 150 gives 0.3 + 0.3 * 50
            // / 100 = 0.45. Equal neighbouring scores don't divide by zero, since a score that has
            // passed the first isn't below the second.
            if (score < scores[i])
                return lastPlace + (_places[i] - lastPlace) * (score - lastScore) / (scores[i] - lastScore);
            (lastScore, lastPlace) = (scores[i], _places[i]);
        }
        return 1;
    }

    private void ShowStars(LevelData level)
    {
        var stars = level.GetStars((int)_shown);
        // Catches up on several stars in one frame if need be, and never takes one back. The count
        // rises after Stamp, which uses it to choose the sound.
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
