namespace Pellwright;

/// <summary>Can be shown and hidden.</summary>
public interface ISetActive
{
    bool activeSelf { get; }

    void SetActive(bool isActive);
}
