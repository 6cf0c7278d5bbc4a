using Engine;

namespace Pellwright;

/// <summary>Puts its object first, last or at a fixed place among its siblings when it is created.</summary>
public sealed class SiblingIndex : Component
{
    /// <summary>Where it shall stand; afterwards, where it does.</summary>
    public int Index { get; set; }

    public bool AsFirst { get; set; }

    public bool AsLast { get; set; }

    protected override void OnCreated() => SetSiblingIndex();

    public void SetSiblingIndex()
    {
        transform.SiblingIndex = AsFirst ? 0 : AsLast ? int.MaxValue : Index;
        if (AsFirst || AsLast)
            Index = transform.SiblingIndex;
    }
}
