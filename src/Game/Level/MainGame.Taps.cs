using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <content>Taps anywhere hurry what shows: the first listener that takes one keeps it from the others.</content>
public sealed partial class MainGame
{
    private readonly List<(ITapListener Listener, TapPriority Priority)> _tapListeners = [];

    /// <summary>Equal priorities are asked in the order of their adding.</summary>
    public void AddTapListener(ITapListener listener, TapPriority priority)
    {
        var index = _tapListeners.FindIndex(item => item.Priority < priority);
        _tapListeners.Insert(index < 0 ? _tapListeners.Count : index, (listener, priority));
    }

    public void RemoveTapListener(ITapListener listener)
        => _tapListeners.RemoveAll(item => ReferenceEquals(item.Listener, listener));

    bool ITapListener.OnTapped() => SkipByTap();

    private void UpdateTaps()
    {
        if (Input.Touch is not { Phase: TouchPhase.Began } touch)
            return;
        Tutorial?.OnTouchPressed(Camera.Main!.ScreenToWorld(touch.Position));
        for (var i = 0; i < _tapListeners.Count; i++)
        {
            if (_tapListeners[i].Listener.OnTapped())
                return;
        }
    }
}
