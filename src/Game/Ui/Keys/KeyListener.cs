using System.Collections.Generic;
using Engine;

namespace Pellwright;

/// <summary>
/// Takes the keys while it is shown, and passes them on to the listeners on the objects that it was given. Without any it
/// only keeps the keys from what lies below.
/// </summary>
public sealed class KeyListener : Component, IKeyListener, IAddKeyListener, IRemoveKeyListener
{
    private List<IKeyListener>? _listeners;

    public GameObject[] ObjectListeners { get; set; } = [];

    private List<IKeyListener> Listeners => _listeners ?? Helper.AddComponents(ref _listeners, ObjectListeners);

    protected override void OnEnabled() => KeyManager.AddListener(this);

    protected override void OnDisabled() => KeyManager.RemoveListener(this);

    public void OnKeyPress(Key keyCode)
    {
        // A key may close what listens; the next one must not hear it then.
        foreach (var listener in Listeners.ToArray())
        {
            if (listener.Exists())
                listener.OnKeyPress(keyCode);
        }
    }

    public void AddListener(IKeyListener listener) => Listeners.Add(listener);

    public void RemoveListener(IKeyListener listener) => Listeners.Remove(listener);
}
