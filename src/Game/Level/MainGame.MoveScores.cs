using System;
using System.Numerics;
using Nimbril.Actions;

namespace Nimbril;

/// <content>Each move that the bonus run has left shoots out of the counter as a star, and bursts into score over the board.</content>
public sealed partial class MainGame
{
    /// <summary>In moves a second. It begins faster with more of them.</summary>
    private const float MinMoveScoreSpeed = 5;
    private const float MaxMoveScoreSpeed = 7;

    /// <summary>How much faster it is after a second.</summary>
    private const float MoveScoreAcceleration = 5;

    private const float MoveStarFlightTime = 0.3f;

    /// <summary>Turned by the golden angle, each place lies far from the last ones.</summary>
    private const float MoveStarTurn = 2.4f;

    /// <summary>One after the other, ever faster; a tap takes all that are left.</summary>
    private void ScoreMoves() => ScoreMoves(0, Math.Clamp(MoveController.Moves, MinMoveScoreSpeed, MaxMoveScoreSpeed));

    private void ScoreMoves(int index, float speed)
    {
        if (MoveController.Moves < 1)
        {
            DelayCall(ScoreDuration + (index > 0 ? MoveStarFlightTime : 0), OnWinEnded);
            return;
        }
        var moves = _tapToSkip == TapToSkip.MoveScores ? 1 : MoveController.Moves;
        MoveController.Moves -= moves;
        var score = BookScore(MainGameConfig.Instance!.ScorePerMove * moves);
        var (sine, cosine) = MathF.SinCos(index * MoveStarTurn);
        var place = Board.Instance.transform.Position + (1.2f + index % 3 * 0.5f) * new Vector3(cosine, sine, 0);
        ShootMoveStar(place);
        DelayCall(MoveStarFlightTime, () =>
        {
            SoundManager.PlaySingleSound(SoundFactory.GetMatch3(index));
            EffectHelper.Create(EffectFactory.Instance?.BonusBurst, place);
            ShowScore(score, place, null, isSmall: false, deltaSortingOrder: 1);
        });
        DelayCall(1 / speed, () => ScoreMoves(index + 1, speed + MoveScoreAcceleration / speed));
    }

    private void ShootMoveStar(Vector3 end)
    {
        SoundManager.PlaySound(SoundFactory.Score);
        var start = MoveController.MovesPosition;
        var star = EffectHelper.Create(EffectFactory.Instance?.MoveStar, start);
        star?.PlayAction(QuadBezierMove.Create(star, end, new Vector3(end.X, start.Y, 0), MoveStarFlightTime, EaseType.SineIn))
            .SetFinishType(FinishType.DestroyGameObject);
    }
}
