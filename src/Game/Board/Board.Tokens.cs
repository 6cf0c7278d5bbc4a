namespace Nimbril;

/// <content>
/// From a token of a level's text to what stands on the board. A kind reads its own token, in an operation marked with
/// <see cref="KindAttribute"/>.
/// </content>
public sealed partial class Board
{
    private readonly int[] _params = new int[LevelData.MaxParams];
    private readonly CreateEntityParams _createEntityParams = new();

    public Entity? CreateEntity(Cell cell, string json) => CreateEntity(cell.Row, cell.Column, json);

    /// <summary>What the token describes; null when its kind puts nothing of its own there, or isn't known.</summary>
    public Entity? CreateEntity(int row, int column, string json)
    {
        _createEntityParams.ParamCount = LevelData.SplitParams(json, _params);
        return EntityHelper.CreateEntity(LevelData.GetEntityType(_params), row, column, _createEntityParams);
    }

    /// <summary>The colour as it is played in this level.</summary>
    private EntityColor Swap(EntityColor color)
    {
        SwapColor(ref color);
        return color;
    }
}
