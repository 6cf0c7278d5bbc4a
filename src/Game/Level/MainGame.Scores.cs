using System;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <content>The level's score, and the numbers that rise from the board.</content>
public sealed partial class MainGame
{
    public const float ScoreDuration = 0.5f;
    public const float MatchingScoreDuration = 0.7f;
    public const float MatchingScoreOffsetY = 2.2f;

    private const float SmallScale = 0.8f;
    private const float LargeScale = 1.1f;
    private const float FadeDuration = 0.2f;
    private const float PraiseSize = 130;

    /// <summary>From their middle to the upper edge of the view, in world units; at its sides twice as much.</summary>
    private const float ScoreMargin = 0.3f, PraiseMargin = 0.65f;

    /// <summary>Of a digit at scale 1, with its outline.</summary>
    private static readonly Vector2 _digitSize = new(0.36f, 0.5f);

    private readonly ScorePlaces _scorePlaces = new();
    private Transform? _scoreParent;

    /// <summary>A part of the score that the moves which are left have yet to show; 0 until the level is won.</summary>
    private int _scoreToShow;

    /// <summary>As soon as the level is won, with all that the moves which are left will bring.</summary>
    public int Score { get; private set; }

    /// <summary>Climbs to the score while the moves that are left drive across the board.</summary>
    public int ShownScore => Score - _scoreToShow;

    /// <summary>All scores of the level are multiplied by it.</summary>
    public float ScoreFactor { get; set; } = 1;

    /// <summary>
    /// What rises from the board is drawn as one, over the controls and a lesson: a popup that the player opens meanwhile covers it.
    /// </summary>
    private Transform ScoreParent => _scoreParent ??= EffectParent.gameObject.Child("Scores").With<SortingGroup>(static group
        => (group.SortingLayerId, group.SortingOrder) = (SortingLayers.UIID, SortingOrders.UIAboveTutorialOverlay + 2)).transform;

    /// <summary>It counts at once, and shows after the delay.</summary>
    public void AddScore(float delay, int score, Vector3 position, DoubleColor? color, bool isSmall, int deltaSortingOrder = 0)
    {
        score = BookScore(score);
        DelayCall(delay, () => ShowScore(score, position, color, isSmall, deltaSortingOrder));
    }

    /// <summary>With a delta the number lies above others by that much.</summary>
    public void AddScore(int score, Vector3 position, DoubleColor? color, bool isSmall, int deltaSortingOrder)
        => ShowScore(BookScore(score), position, color, isSmall, deltaSortingOrder);

    /// <summary>Returns what it has counted as.</summary>
    private int BookScore(int score)
    {
        score = (int)(score * ScoreFactor);
        var counted = Math.Min(score, _scoreToShow);
        _scoreToShow -= counted;
        Score += score - counted;
        return score;
    }

    /// <summary>
    /// The level is won: what its last moves bring counts before they are shown, so that whoever closes the game now has it.
    /// </summary>
    private void CompleteScore()
    {
        if (MoveController.Moves > 0)
            _scoreToShow = (int)(BonusScoreController.Plan(MoveController.Moves) * ScoreFactor);
        Score += _scoreToShow;
    }

    private void ShowScore(int score, Vector3 position, DoubleColor? color, bool isSmall, int deltaSortingOrder)
    {
        color ??= EffectFactory.Instance!.GetScoreColor(EntityColor.None);
        var shown = ShowScore(ScoreParent, score, color.Color1, color.Color2, MakeRoom(score, position, isSmall), isSmall);
        if (deltaSortingOrder > 0)
        {
            shown.With<SortingGroup>(group
                => (group.SortingLayerId, group.SortingOrder) = (SortingLayers.UIID, SortingOrders.Score + deltaSortingOrder));
        }
    }

    private Vector3 MakeRoom(int score, Vector3 position, bool isSmall)
    {
        var size = _digitSize * new Vector2(score.ToString().Length, 1) * (isSmall ? SmallScale : LargeScale) * ScoreParent.Scale.X;
        return _scorePlaces.Take(position, size, place => GetScoreWay(ScoreParent, place, isSmall));
    }

    private static ScoreWay GetScoreWay(Transform parent, Vector3 position, bool isSmall)
    {
        var up = parent.Scale.X * Vector3.UnitY;
        position = KeepInView(position, ScoreMargin);
        if (isSmall)
            return new ScoreWay(position, KeepInView(position + Configs.BoardCellSize * up, ScoreMargin), ScoreDuration);
        var start = position + Configs.BoardCellSize / 2 * up;
        return new ScoreWay(start, KeepInView(start + MatchingScoreOffsetY * up, ScoreMargin), MatchingScoreDuration);
    }

    /// <summary>The board may reach from edge to edge. What is shown is twice as wide as high.</summary>
    private static Vector3 KeepInView(Vector3 place, float margin)
        => Context.MainCamera is { } camera ? new Vector3(
            Math.Max(camera.GetLeft() + 2 * margin, Math.Min(place.X, camera.GetRight() - 2 * margin)),
            Math.Min(place.Y, camera.GetTop() - margin), place.Z) : place;

    /// <summary>Rises, then fades and shrinks. The parent has the scale of its board.</summary>
    public static GameObject ShowScore(Transform parent, int score, Color digitColor, Color outlineColor, Vector3 position, bool isSmall)
    {
        var effects = EffectFactory.Instance!;
        var shown = AtlasSpriteCompositor.CreateDigitOutlineSprite(
            parent, score, effects.DigitOutlineSprite!, effects.DigitAtlas, effects.OutlineAtlas, digitColor, outlineColor);
        var scale = isSmall ? SmallScale : LargeScale;
        var (start, end, duration) = GetScoreWay(parent, position, isSmall);
        shown.transform.LocalScale = new Vector3(scale, scale, 1);
        shown.PlayAction(Parallel.Create(
            Move.Create(shown, start, end, duration, ScoreWay.Easer, false),
            Sequence.Create(
                Delay.Create(0.75f * duration),
                Parallel.Create(
                    Fade.Create(shown, 1, 0, FadeDuration, RendererType.All, false),
                    Actions.Scale.Create(shown, scale, 0.75f * scale, FadeDuration, null)))))
            .SetFinishType(FinishType.DestroyGameObject);
        return shown;
    }

    /// <summary>Only its outline has the colour of the match: it rises over cars of that colour.</summary>
    public void AddMatchingScore(int count, Vector3 position, EntityColor color)
    {
        var colors = new DoubleColor(Color.White, EffectFactory.Instance!.GetScoreColor(color).Color2);
        AddScore(Configs.GetMatchingScore(count), position, colors, isSmall: false, deltaSortingOrder: 0);
    }

    /// <summary>Many cars gone in one turn are worth something extra.</summary>
    private void ShowCombo(int removedCars)
    {
        var combo = Configs.GetComboCar(removedCars);
        if (combo < 0)
            return;
        var (score, praise) = combo switch
        {
            0 => (Configs.Combo1Score, TextID.Text_Combo1),
            1 => (Configs.Combo2Score, TextID.Text_Combo2),
            _ => (Configs.Combo3Score, TextID.Text_Combo3),
        };
        var center = Board.Instance.transform.Position;
        EffectFactory.Instance?.Combo.Create(ScoreParent, center);
        SoundManager.PlaySound(SoundFactory.GetWinStar(combo));
        // After the last move the message of the win or the loss comes at once, and stands in the same place.
        var isLast = _targetController.Finished || MoveController.Moves < 1;
        if (!isLast)
            ShowPraise(TextManager.GetText(praise), center);
        AddScore(score, center, EffectFactory.Instance?.GetScoreColor(EntityColor.Purple), isSmall: false, isLast ? 0 : 1);
    }

    /// <summary>Jumps out, stands for a moment and fades.</summary>
    internal void ShowPraise(string text, Vector3 position)
    {
        var praise = new GameObject("Praise", ScoreParent);
        praise.transform.Position = KeepInView(position, PraiseMargin);
        praise.With<WorldText>(shown =>
        {
            (shown.Text, shown.FontSize, shown.TextMaterial) = (text, PraiseSize, UIFactory.GetTextMeshMaterial(ColorType.Pink));
            (shown.SortingLayerId, shown.SortingOrder) = (SortingLayers.UIID, SortingOrders.Score + 1);
        });
        praise.PlayAction(Sequence.Create(
            Actions.Scale.Create(praise, 0, 1, 0.3f, Easers.BackOut),
            Delay.Create(0.6f),
            Parallel.Create(
                Fade.Create(praise, 1, 0, FadeDuration, RendererType.All, false),
                Actions.Scale.Create(praise, 1, 1.3f, FadeDuration, null))))
            .SetFinishType(FinishType.DestroyGameObject);
    }
}
