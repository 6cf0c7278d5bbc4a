using System;
using System.Collections.Generic;
using Engine;
using Nimbril;

/// <summary>
/// The gate in front of the whole interface and the board. Whoever needs the player's hands off holds it and lets go: while it is
/// held, no touch and no key comes through. Nobody opens it for others. It stands in the scene, so a new scene always begins open.
/// </summary>
public sealed partial class UserInput : Component
{
    private static readonly PerGame<UserInput?> _gate = new();
    private static readonly PerGame<bool> _blockOtherButtons = new();

    /// <summary>The oldest first.</summary>
    private readonly List<Claim> _claims = [];

    /// <summary>Nobody holds the gate, or only behind a popup that has opened since.</summary>
    public static bool Enabled => !_gate.Value.Exists() || !_gate.Value.IsHeld;

    /// <summary>One button holds the attention and no other reacts.</summary>
    public static bool BlockOtherButtons
    {
        get => _blockOtherButtons.Value;
        set => _blockOtherButtons.Value = value;
    }

    private bool IsHeld => _claims.FindLast(static claim => claim.IsAlive) is { IsHold: true };

    /// <summary>Holds the gate until the result is disposed.</summary>
    /// <param name="holder">Destroyed or hidden, it lets go by itself, as nothing moves there any more. Null holds for the scene.</param>
    public static IDisposable Hold(Component? holder = null) => Add(holder, isHold: true);

    /// <summary>Holds the gate until the result is called, which then goes on with the callback: for the end of an animation.</summary>
    /// <inheritdoc cref="Hold"/>
    public static Callback HoldUntil(Component? holder, Callback? then)
    {
        var hold = Hold(holder);
        return () =>
        {
            hold.Dispose();
            then?.Invoke();
        };
    }

    /// <summary>For a popup that has opened: it can be used though somebody behind it holds the gate, who may be waiting for it.</summary>
    internal static IDisposable ComeInFront(Component popup) => Add(popup, isHold: false);

    private static Claim Add(Component? owner, bool isHold)
    {
        var gate = _gate.Value = _gate.Value.OrNull() ?? Create();
        var claim = new Claim(gate, owner ?? gate, isHold);
        gate._claims.Add(claim);
        gate.Refresh();
        return claim;
    }

    private static UserInput Create()
        => GameObject.CreateRect("Gate")
            .With<Canvas>(static canvas => canvas.SortingOrder = SortingOrders.Gate)
            .With<GraphicRaycaster>().With<TouchArea>().With<WindowCover>()
            .AddComponent<UserInput>();

    protected override void OnLateFrame()
    {
        _claims.RemoveAll(static claim => !claim.IsAlive);
        Refresh();
    }

    private void Refresh() => GetComponent<TouchArea>()!.RaycastTarget = IsHeld;

    private sealed class Claim(UserInput gate, Component owner, bool isHold) : IDisposable
    {
        public bool IsHold => isHold;

        public bool IsAlive => owner.Exists() && owner.gameObject.ActiveInHierarchy;

        public void Dispose()
        {
            if (gate._claims.Remove(this) && gate.Exists())
                gate.Refresh();
        }
    }
}
