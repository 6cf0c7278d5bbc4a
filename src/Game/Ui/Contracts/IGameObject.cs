using System.Diagnostics.CodeAnalysis;
using Engine;

namespace Pellwright;

/// <summary>A component as others see it through an interface; every component is one as it is.</summary>
public interface IGameObject : IGetComponent
{
    [SuppressMessage("Style", "IDE1006", Justification = "Served by every component directly.")]
    GameObject gameObject { get; }

    [SuppressMessage("Style", "IDE1006", Justification = "Served by every component directly.")]
    Transform transform { get; }
}
