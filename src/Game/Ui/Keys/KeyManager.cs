using Engine;
using Nimbril;

namespace Pellwright;

/// <summary>
/// Gives the back and enter keys of the interface to the newest listener, while the player may touch anything. It is
/// made when it is needed and goes with its scene.
/// </summary>
public sealed class KeyManager : Component
{
    private static readonly PerGame<KeyManager?> _instance = new();

    private readonly NewestListener<IKeyListener> _listeners = new();

    public static KeyManager Instance => _instance.Value.OrNull() ?? Helper.CreateGameObject(ref _instance.Value, name: nameof(KeyManager));

    public static bool IsActive => _instance.Value.Exists();

    /// <summary>While it is false, the back key does nothing.</summary>
    public static bool EnableBackKey
    {
        get => Instance._enableEscape;
        set => Instance._enableEscape = value;
    }

    /// <summary>Whether the enter key counts as pressed together with the control key. It never does.</summary>
    public static bool IsControl => false;

    private bool _enableEscape = true;

    public static void AddListener(IKeyListener listener) => Instance._listeners.Add(listener);

    public static void RemoveListener(IKeyListener listener)
    {
        if (IsActive)
            Instance._listeners.Remove(listener);
    }

    protected override void OnFrame()
    {
        if (!UserInput.Enabled)
            return;
        if (Input.IsPressed(Key.Escape))
        {
            if (_enableEscape)
                _listeners.Current?.OnKeyPress(Key.Escape);
        }
        else if (Input.IsPressed(Key.Enter))
        {
            _listeners.Current?.OnKeyPress(Key.Enter);
        }
    }
}
