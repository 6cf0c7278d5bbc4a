using Engine;

namespace Nimbril;

/// <summary>
/// Gives the back and enter keys to the newest listener of the older kind, which some scenes and overlays still are. New code
/// uses <see cref="Pellwright.KeyListener"/>, whose dispatcher also looks at the input gate.
/// </summary>
public static class KeyManager
{
    private static readonly PerGame<NewestListener<IKeyListener>> _listeners = new(() => new NewestListener<IKeyListener>());
    private static readonly PerGame<bool> _isEnabled = new(() => true);

    public static bool Enabled
    {
        get => _isEnabled.Value;
        set => _isEnabled.Value = value;
    }

    public static bool BackPressed => Input.IsPressed(Key.Escape);

    public static bool EnterPressed => Input.IsPressed(Key.Enter);

    public static void AddListener(IKeyListener listener) => _listeners.Value.Add(listener);

    public static void RemoveListener(IKeyListener listener) => _listeners.Value.Remove(listener);

    public static void Update()
    {
        if (Enabled)
            _listeners.Value.Current?.OnUpdateKey();
    }
}
