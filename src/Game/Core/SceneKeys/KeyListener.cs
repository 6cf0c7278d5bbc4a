using Engine;

namespace Nimbril;

/// <summary>Takes the key turns while it exists; without a callback it only keeps them from those below.</summary>
public sealed class KeyListener : Component, IKeyListener
{
    public Callback? UpdateKeyCallback { get; set; }

    protected override void OnCreated() => KeyManager.AddListener(this);

    protected override void OnRemoved() => KeyManager.RemoveListener(this);

    public void OnUpdateKey() => UpdateKeyCallback?.Invoke();
}
