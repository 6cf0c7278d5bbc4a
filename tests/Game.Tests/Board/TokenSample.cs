using System;
using System.Collections.Generic;
using System.Linq;
using System.Threading.Tasks;
using Nimbril;

namespace Game.Tests.Board;

/// <summary>A token of a level's text and the room that it takes.</summary>
/// <param name="Row">Where in that room the token stands, with <paramref name="Column"/>.</param>
internal sealed record TokenSample(EntityType Kind, string Token, int Rows, int Columns, int Row, int Column)
{
    private static readonly string[] _fields = ["_1_1_1", "_2_0_2", "_3_2_1", "_4_3_3", "_0_1_2"];

    // A game belongs to its thread, and the thread that asks has one already.
    private static readonly Lazy<TokenSample[]> _all
        = new(static () => Task.Factory.StartNew(Measure, TaskCreationOptions.LongRunning).Result);

    /// <summary>Some of every kind that the board can create, measured on an empty board, so that a new kind needs no entry.</summary>
    public static IReadOnlyList<TokenSample> All => _all.Value;

    public bool IsLarge => Rows * Columns > 1;

    public EntityLayer Layer => GetLayer(Kind);

    /// <summary>The plant of a locking barrier takes the place of a car, though its branch lies above them.</summary>
    private static EntityLayer GetLayer(EntityType kind) => kind == EntityType.LockingBarrier ? EntityLayer.Object : kind.GetEntityLayer();

    private static TokenSample[] Measure()
    {
        using var board = new EmptyBoard();
        return [.. Enum.GetValues<EntityType>().Where(EntityHelper.CanCreate)
            .SelectMany(kind => _fields.Select(fields => board.Measure(kind, $"{kind.ToId()}{fields}"))).OfType<TokenSample>()];
    }

    private sealed class EmptyBoard() : BoardTest(withShippedAssets: true)
    {
        private const int Size = 9;
        private const int Corner = 3;

        /// <summary>Null for a token that a level may not have.</summary>
        public TokenSample? Measure(EntityType kind, string token)
        {
            var level = LevelData.Create(Size, Size);
            for (var i = 0; i < Size * Size; i++)
                level.Cells[i / Size, i % Size] = "";
            level.Cells[Corner, Corner] = GetLayer(kind) > EntityLayer.Object ? $"{Car.StringId}_1_1,{token}" : token;
            if (level.FindFault() is not null)
                return null;
            Begin(level);
            if (MainGame.IsEnded)
                return null;
            List<(int Row, int Column)> taken = [(0, 0)];
            Board.BrowseCells(cell =>
            {
                cell.BrowseEntities(_ => taken.Add((cell.Row - Corner, cell.Column - Corner)));
                return true;
            });
            if (Board.GetCell(Corner, Corner)!.Ground is Pad pad)
            {
                pad.Controller.GetSize(out var rows, out var columns);
                taken.Add((rows - 1, columns - 1));
            }
            var (top, left) = (taken.Min(static place => place.Row), taken.Min(static place => place.Column));
            var (bottom, right) = (taken.Max(static place => place.Row), taken.Max(static place => place.Column));
            return new TokenSample(kind, token, bottom - top + 1, right - left + 1, -top, -left);
        }
    }
}
