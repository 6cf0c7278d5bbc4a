using System;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>The skin of the announced seasonal event. It changes on the home screen only, never in the middle of a level.</summary>
public static partial class EventAssetBundle
{
    private static readonly PerGame<State> _state = new(static () => new State());

    public static bool Halloween => _state.Value.EventType == SpecialEventType.Halloween;

    /// <summary>Once the player has got to the events' level it stays so while the game runs.</summary>
    public static bool EventUnlocked => _state.Value.IsEventUnlocked |= GamePrefs.MaxLevel >= RemoteConfig.LevelUnlockEvent;

    public static bool Active => Skin is not null;

    internal static bool IsLoading => _state.Value.IsLoading;

    /// <summary>The one that the player is to see, if any.</summary>
    private static IEventAssetBundle? Skin => _state.Value.InUse is { } skin && EventUnlocked ? skin : null;

    public static void LoadAssetBundle()
    {
        if (RemoteConfig.EventType != SpecialEventType.None)
            LoadAssetBundle(RemoteConfig.EventType);
    }

    /// <summary>Not every event has a skin.</summary>
    public static void LoadAssetBundle(SpecialEventType eventType)
    {
        var holder = Game.Current.Types.Implementing<IEventAssetBundle>().Select(Activator.CreateInstance).Cast<IEventAssetBundle>()
            .FirstOrDefault(skin => skin.EventType == eventType);
        (_state.Value.EventType, _state.Value.IsLoading) = (eventType, holder is not null);
        holder?.LoadSkin(OnLoadAssetBundleFinished);
    }

    public static void OnLoadAssetBundleFinished(IEventAssetBundle? eventAssetBundle)
    {
        var state = _state.Value;
        state.IsLoading = false;
        if (eventAssetBundle is null)
            return;
        if (MainGame.Active)
            state.Pending = eventAssetBundle;
        else
            state.InUse = eventAssetBundle;
    }

    /// <summary>Puts a waiting skin in use, drops one whose event is over, or asks for the announced one.</summary>
    public static void UpdateEvent()
    {
        var state = _state.Value;
        if (state.IsLoading)
            return;
        (state.InUse, state.Pending) = (state.Pending ?? state.InUse, null);
        if (state.InUse is null)
        {
            if (TimeHelper.IsNowLessThan(RemoteConfig.EventEndTime))
                LoadAssetBundle();
        }
        else if (TimeHelper.IsNowOver(RemoteConfig.EventEndTime))
        {
            state.InUse.ClearAllCachedVersions();
            state.InUse = null;
        }
    }

    private sealed class State
    {
        public SpecialEventType EventType { get; set; }

        public IEventAssetBundle? InUse { get; set; }

        /// <summary>It came while a level was being played.</summary>
        public IEventAssetBundle? Pending { get; set; }

        public bool IsLoading { get; set; }

        public bool IsEventUnlocked { get; set; }
    }
}
