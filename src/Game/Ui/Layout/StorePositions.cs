using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Pellwright;

public interface ILevelPositions
{
    List<Vector3> Positions { get; }
}

/// <summary>Places that come with an object, such as those of the buttons on a piece of a map.</summary>
public class StorePositions : Component, ILevelPositions
{
    public virtual List<Vector3> Positions { get; } = [];

    public List<Vector3> GetItemPositions() => Positions;
}
