using System;
using System.Collections.Generic;

namespace Nimbril;

/// <content>The board as it stands now, in the words of a level's text.</content>
public abstract partial class BaseBoard<TCell>
{
    /// <summary>The cells with those of their things that are accepted; all without a function.</summary>
    public string[,] GetCellJsons(Func<Entity, bool>? accept = null)
    {
        var jsons = new string[_rows, _columns];
        var tokens = new List<string>();
        for (var row = 0; row < _rows; row++)
        {
            for (var column = 0; column < _columns; column++)
            {
                tokens.Clear();
                _cells[row, column]?.BrowseEntities(entity =>
                {
                    if (accept?.Invoke(entity) ?? true)
                        tokens.Add(entity.Serialize());
                });
                jsons[row, column] = _cells[row, column] is null ? LevelData.NullCell : LevelData.JoinEntities(tokens);
            }
        }
        return jsons;
    }
}
