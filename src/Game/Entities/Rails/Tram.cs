/*
 * Lets several trams share the driving code of Train by keeping them in a list instead of in
 * Train.Current. The overrides swap in the pictures, sound, speed and rails of a tram. Construct
 * adds each tram to the list, and the first one has CheckStatic hand the board the methods that
 * work on the whole list. TryMoveAll drives them and then drops those that have left.
 */
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>A train without smoke, of which a level may have several, each on its own rails.</summary>
public sealed class Tram : Train
{
    /// <summary>
    /// Its length also serves Board.ReadTram as the number of the next path, so a tram must be in
    /// it before the next one is read.
    /// </summary>
    private static readonly PerGame<List<Tram>> _trams = new(() => []);

    public static int Count => _trams.Value.Count;

    public override EntityType EntityType => EntityType.Tram;

    public override TargetType TargetType => TargetType.HelpTram;

    protected override GameObject CarriageTemplate => EntityFactory.Instance!.TramCarriage;

    protected override TripleSprite HeadSprites => EntityFactory.Instance!.TramHeads;

    protected override TripleSprite CarriageSprites => EntityFactory.Instance!.TramCarriages;

    protected override AudioClip? MoveSound => SoundFactory.Tram;

    protected override float MoveSpeed => MainGameConfig.Instance!.TramSpeed;

    protected override DoubleSprite RailroadHighlights => SpriteFactory.Instance!.TramRailroadHighlights;

    /// <summary>
    /// Keeps _funnel null, so the smoke calls in Train do nothing here.
    /// </summary>
    protected override bool HasFunnel => false;

    public static void BrowseAll(Callback<Tram> callback)
    {
        // Walks the list itself, so the callback must not add or remove trams.
        foreach (var tram in _trams.Value)
            callback(tram);
    }

    public static void Clear() => _trams.Value.Clear();

    public override void Construct(int row, int column, Path path, int length)
    {
        base.Construct(row, column, path, length);
        // Comes last, so Count doesn't include this tram while the base constructs it.
        _trams.Value.Add(this);
    }

    protected override void CreateRailroad(Board board, Path path)
        => EntityFactory.Instance!.TramRailroad.Create<Railroad9Slices>(board.transform)!
            .Construct(path, board.RowCount, board.ColumnCount, board.UnscaledCellSize);

    /// <summary>
    /// Doesn't call the base, which would register Train.TryMove and the clearing of Current.
    /// </summary>
    protected override void CheckStatic()
    {
        if (Entity.HasStatic(EntityType))
            return;
        Entity.AddStatic(EntityType, Clear);
        Board.Instance.SetHighlightTargets(HighlightRailroads).SetCheckTargets(TryMoveAll);
    }

    public static void HighlightRailroads(Callback callback)
        => TaskController.Shared.Do(Count,
            static index => _trams.Value[index].HighlightRailroad(TaskController.Shared.OnTaskFinished), callback);

    /// <summary>All at once; tells whether any of them moved.</summary>
    public static void TryMoveAll(Callback<bool> callback)
    {
        var (trams, tasks, isAny) = (_trams.Value, TaskController.Shared, false);
        tasks.Do(trams.Count, index =>
        {
            // Asked just before this tram's own move: one that moved earlier in the round has
            // already taken its new cells. Each tram must report once, so with one of three
            // blocked there are one cancel and two finishes.
            if (!trams[index].CanMove())
            {
                tasks.OnTaskCanceled();
                return;
            }
            isAny = true;
            trams[index].Move(tasks.OnTaskFinished);
        }, () =>
        {
            // Removed at the end, because the tasks find their trams by index and an earlier
            // removal would shift those.
            trams.RemoveAll(static tram => tram.Freed);
            callback(isAny);
        });
    }
}
