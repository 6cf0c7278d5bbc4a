using System.Diagnostics.CodeAnalysis;

namespace Pellwright;

/// <summary>A component that shows and hides its object.</summary>
public abstract class SetActivableObject : GetComponentHelper, ISetActive
{
    [SuppressMessage("Style", "IDE1006", Justification = "Serves the game's interface.")]
    public virtual bool activeSelf => gameObject.ActiveSelf;

    [SuppressMessage("Style", "IDE1006", Justification = "Stands beside activeSelf.")]
    public virtual bool activeInHierarchy => gameObject.ActiveInHierarchy;

    public virtual void SetActive(bool isActive) => gameObject.SetActive(isActive);
}
