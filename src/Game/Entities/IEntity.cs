using System.Diagnostics.CodeAnalysis;

namespace Nimbril;

/// <summary>Marks what can stand on a cell.</summary>
[SuppressMessage("Design", "CA1040", Justification = "Cells take an entity without knowing its base.")]
public interface IEntity
{
}
