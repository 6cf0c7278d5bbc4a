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

    /// <summary>Bends are named after the corner of a ring at which they would lie.</summary>
    public enum RailroadType
    {
        Horizontal,
        Vertical,
        TopLeft,
        TopRight,
        BottomLeft,
        BottomRight,
    }

    public void HighlightRailroad(Callback callback)
    {
        if (Board.Instance.IsSkipLayout())
        {
            _funnel?.PlayIdleSmoke();
            callback();
            return;
        }
        var pieces = GetRailroadDatas();
        SoundManager.PlaySound(SoundFactory.HighlightRailroad, loop: true);
        var light = DelayCallFuncLoop.Create(_highlightDelays, pieces.Count, index => HighlightPiece(pieces[index]));
        Head.PlayAction(Sequence.Create(light, () =>
        {
            SoundManager.StopSound(SoundFactory.HighlightRailroad);
            _funnel?.PlayIdleSmoke();
            MainGame.Instance.DelayCall(RailroadHighlightDuration, callback);
        }));
    }

    /// <summary>One for each cell of its path.</summary>
    private List<RailroadData> GetRailroadDatas()
    {
        var pieces = new List<RailroadData>();
        _path.BrowseQuads(0, 0, 0, (_, _, type) => pieces.Add(new RailroadData(_cells[pieces.Count], type switch
        {
            QuadType.Top or QuadType.Bottom => RailroadType.Horizontal,
            QuadType.TopLeft => RailroadType.TopLeft,
            QuadType.TopRight => RailroadType.TopRight,
            QuadType.BottomLeft => RailroadType.BottomLeft,
            QuadType.BottomRight => RailroadType.BottomRight,
            _ => RailroadType.Vertical,
        })));
        return pieces;
    }

    /// <summary>The bend is drawn as it lies at the top right of a ring.</summary>
    private void HighlightPiece(RailroadData data)
    {
        var (cell, type) = data;
        var piece = EffectFactory.Instance!.RailroadHighlight.Create<SpriteRenderer>(Board.Instance.transform, cell.Position)!;
        piece.Sprite = RailroadHighlights.Get(type is RailroadType.Horizontal or RailroadType.Vertical);
        piece.gameObject.SetAngle(type == RailroadType.Vertical ? 90 : 0);
        piece.FlipX = type is RailroadType.TopLeft or RailroadType.BottomLeft;
        piece.FlipY = type is RailroadType.BottomLeft or RailroadType.BottomRight;
        const float half = RailroadHighlightDuration / 2;
        piece.PlayAction(Sequence.Create(
            Scale.Create(piece, 1, RailroadHighlightEndScale, half),
            Scale.Create(piece, RailroadHighlightEndScale, 1, half))).SetFinishType(FinishType.DestroyGameObject);
        cell.HighlightJump();
    }

    public readonly record struct RailroadData(BaseCell Cell, RailroadType Type);
}
