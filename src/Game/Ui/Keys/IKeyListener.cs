using Engine;

namespace Pellwright;

public interface IKeyListener
{
    /// <summary>Escape goes back, Enter confirms.</summary>
    void OnKeyPress(Key keyCode);
}

public interface IAddKeyListener
{
    void AddListener(IKeyListener listener);
}

public interface IRemoveKeyListener
{
    void RemoveListener(IKeyListener listener);
}
