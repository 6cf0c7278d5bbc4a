using System.Numerics;
using Engine;

namespace Nimbril.MiniGames;

/// <summary>Places are in the world.</summary>
public interface ITouchListener
{
    /// <summary>True takes control of this touch.</summary>
    bool OnTouchPressed(Vector3 pos);

    /// <summary>False gives it up: neither further moves nor the release are reported.</summary>
    bool OnTouchMoved(Vector3 pos);

    void OnTouchReleased(Vector3 pos);
}

/// <summary>Hands the finger to a board. Its owner updates it once a frame. A press on the interface never gets here.</summary>
public sealed class TouchController
{
    private bool _isControlTouch;

    public ITouchListener? Listener { get; set; }

    /// <summary>A hand that trembles must not drag where a tap does something else.</summary>
    public bool IsSteady { get; init; }

    public bool Interactable { get; set; } = true;

    public void Update()
    {
        if (Listener is null || !Interactable || Context.MainCamera is not { } camera
            || (IsSteady ? Input.SteadyTouch : Input.Touch) is not { } touch)
            return;
        var pos = camera.ScreenToWorld(touch.Position) with { Z = 0 };
        switch (touch.Phase)
        {
            case TouchPhase.Began when !Input.IsOverUi:
                _isControlTouch = Listener.OnTouchPressed(pos);
                break;
            case TouchPhase.Moved when _isControlTouch:
                _isControlTouch = Listener.OnTouchMoved(pos);
                break;
            case TouchPhase.Ended or TouchPhase.Cancelled when _isControlTouch:
                _isControlTouch = false;
                Listener.OnTouchReleased(pos);
                break;
        }
    }
}
