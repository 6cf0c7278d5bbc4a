using Engine;

namespace Nimbril;

/// <summary>
/// Gives the back and enter keys of the game's own screens to the newest listener. It doesn't look at the input gate;
/// the dispatcher of the interface framework does.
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
