using System.Collections.Generic;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <content>Before the play begins a light runs along the rails.</content>
public partial class Train
{
    public const float RailroadHighlightEndScale = 1.4f;
    public const float RailroadHighlightDuration = 0.2f;

    private static readonly DelayLoopData _highlightDelays = new(0.1f, 0.9f, 0.02f);

    public void HighlightRailroad(Callback callback)
    {
        if (Board.Instance.IsSkipLayout())
        {
            callback();
            return;
        }
        var pieces = new List<QuadType>();
        _path.BrowseQuads(0, 0, 0, (_, _, type) => pieces.Add(type));
        SoundManager.PlaySound(SoundFactory.HighlightRailroad, loop: true);
        var light = DelayCallFuncLoop.Create(_highlightDelays, pieces.Count, index => HighlightPiece(_cells[index], pieces[index]));
        Head.PlayAction(Sequence.Create(light, () =>
        {
            SoundManager.StopSound(SoundFactory.HighlightRailroad);
            _funnel?.PlayIdleSmoke();
            MainGame.Instance.DelayCall(RailroadHighlightDuration, callback);
        }));
    }

    /// <summary>The bend is drawn as it lies at the top right of a ring.</summary>
    private void HighlightPiece(Cell cell, QuadType type)
    {
        var piece = EffectFactory.Instance!.RailroadHighlight.Create<SpriteRenderer>(Board.Instance.transform, cell.Position)!;
        piece.Sprite = RailroadHighlights.Get(type is QuadType.Top or QuadType.Bottom or QuadType.Left or QuadType.Right);
        piece.gameObject.SetAngle(type is QuadType.Left or QuadType.Right ? 90 : 0);
        piece.FlipX = type is QuadType.TopLeft or QuadType.BottomLeft;
        piece.FlipY = type is QuadType.BottomLeft or QuadType.BottomRight;
        const float half = RailroadHighlightDuration / 2;
        piece.PlayAction(Sequence.Create(
            Scale.Create(piece, 1, RailroadHighlightEndScale, half),
            Scale.Create(piece, RailroadHighlightEndScale, 1, half))).SetFinishType(FinishType.DestroyGameObject);
        cell.HighlightJump();
    }
}
