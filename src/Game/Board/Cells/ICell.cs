using System.Numerics;

namespace Nimbril;

public interface ICell
{
    /// <summary>Its centre in the world.</summary>
    Vector3 Position { get; }

    void Add(IEntity entity);
}
