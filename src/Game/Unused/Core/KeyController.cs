/*
 * Add fills a list of bindings, and a key reaches them either through OnKeyPressed, told by the
 * caller, or through Update, which asks Input. Both run at most one action, searching in the order
 * of adding.
 */
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>A plain table of keys and what they do; the first binding that fits is taken.</summary>
public sealed class KeyController
{
    private readonly List<KeyCodeAction> _keyCodeActions = [];

    public int ActionCount => _keyCodeActions.Count;

    /// <summary>
    /// A second binding for the same key is accepted but stays behind the first.
    /// </summary>
    public void Add(Key keyCode, Callback? action) => _keyCodeActions.Add(new KeyCodeAction(keyCode, action));

    public bool OnKeyPressed(Key keyCode)
    {
        var binding = _keyCodeActions.Find(binding => binding.KeyCode == keyCode);
        binding?.Action?.Invoke();
        // True means a binding exists, even one whose action is null.
        return binding is not null;
    }

    public void Update()
    {
        if (Input.IsAnyKeyPressed)
            _keyCodeActions.Find(static binding => Input.IsPressed(binding.KeyCode))?.Action?.Invoke();
    }

    public sealed class KeyCodeAction(Key keyCode, Callback? action)
    {
        public Key KeyCode { get; set; } = keyCode;

        public Callback? Action { get; set; } = action;
    }
}
