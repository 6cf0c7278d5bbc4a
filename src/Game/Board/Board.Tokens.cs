using System;
using System.Collections.Generic;
using System.Reflection;

namespace Nimbril;

/// <content>
/// From a token of a level's text to what stands on the board. A kind reads its own token: it adds an operation with
/// <see cref="TokenReaderAttribute"/> beside its class.
/// </content>
public sealed partial class Board
{
    private static readonly IReadOnlyDictionary<EntityType, Func<Board, int, int, Entity?>> _tokenReaders = FindTokenReaders();

    private readonly int[] _params = new int[LevelData.MaxParams];
    private readonly CreateEntityParams _createEntityParams = new();

    private static Dictionary<EntityType, Func<Board, int, int, Entity?>> FindTokenReaders()
    {
        var readers = new Dictionary<EntityType, Func<Board, int, int, Entity?>>();
        foreach (var method in typeof(Board).GetMethods(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
        {
            if (method.GetCustomAttribute<TokenReaderAttribute>() is { } attribute)
                readers.Add(attribute.EntityType, method.CreateDelegate<Func<Board, int, int, Entity?>>());
        }
        return readers;
    }

    /// <summary>Whether a level's text may name this kind.</summary>
    public static bool CanCreate(EntityType type) => _tokenReaders.ContainsKey(type) || EntityHelper.CanCreate(type);

    public Entity? CreateEntity(Cell cell, string json) => CreateEntity(cell.Row, cell.Column, json);

    /// <summary>What the token describes; none when its kind puts nothing of its own there, or isn't known.</summary>
    public Entity? CreateEntity(int row, int column, string json)
    {
        _createEntityParams.ParamCount = LevelData.SplitParams(json, _params);
        var type = LevelData.GetEntityType(_params);
        return EntityHelper.CreateEntity(type, row, column, _createEntityParams)
            ?? (_tokenReaders.TryGetValue(type, out var read) ? read(this, row, column) : null);
    }

    /// <summary>The colour as it is played in this level.</summary>
    private EntityColor Swap(EntityColor color)
    {
        SwapColor(ref color);
        return color;
    }
}
