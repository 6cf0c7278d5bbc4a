using System.Linq;
using Engine;

namespace Nimbril;

public interface IAddCustomSpineEventListener
{
    /// <param name="callback">Gets the name of the event.</param>
    void AddListener(Callback<string> callback);

    void RemoveListener(Callback<string> callback);
}

/// <summary>Passes on the events that the animations of the <see cref="FigureHolder"/> on its object raise.</summary>
public sealed class CustomSpineEventListener : Component, IAddCustomSpineEventListener
{
    private Callback<string>? _callback;
    private ClipPlayer? _player;

    public void AddListener(Callback<string> callback) => _callback += callback;

    public void RemoveListener(Callback<string> callback) => _callback -= callback;

    /// <summary>The name as listeners get it; null when no animation raises that event.</summary>
    public string? FindEventData(string eventName)
        => GetComponent<IGetSkeletonData>()?.SkeletonData?.Any(clip => clip.HasEvent(eventName)) == true ? eventName : null;

    protected override void OnStarted()
    {
        _player = GetComponent<ISpineAnimationState>()?.SpineAnimationState;
        _player?.EventRaised += OnEvent;
    }

    protected override void OnRemoved() => _player?.EventRaised -= OnEvent;

    private void OnEvent(string eventName) => _callback?.Invoke(eventName);
}
