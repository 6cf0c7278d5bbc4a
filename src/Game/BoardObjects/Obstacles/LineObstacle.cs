namespace Nimbril;

/// <summary>An obstacle over some cells of a row or a column.</summary>
public abstract class LineObstacle : ObstacleNxM
{
    protected bool _isHorizontal;

    public override string Serialize() => LevelData.Serialize(Type, _isHorizontal);

    protected void InitLine(int length, bool isHorizontal, int level, EntityColor color = EntityColor.None)
    {
        _isHorizontal = isHorizontal;
        Init(isHorizontal ? 1 : length, isHorizontal ? length : 1, level, color);
    }
}
