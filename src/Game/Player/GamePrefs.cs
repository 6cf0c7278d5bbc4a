using System;
using Engine;
using Nimbril.SavedGame;

namespace Nimbril;

/// <summary>
/// All that the game knows of its player, with the rules: what may not fall below 0, what refills by itself, what is
/// open yet, who is told of a change. The values themselves lie in <see cref="UserData"/>; a property that begins with
/// an underscore reaches them without the rules.
/// </summary>
public static partial class GamePrefs
{
    /// <summary>What the adding methods do when nothing else is said: a reward screen counts up by itself.</summary>
    public const bool AddBroadcastEvent = false;

    private static readonly PerGame<GameData?> _gameData = new();

    /// <summary>For a screen that is shown without loading, as in the gallery: like all other values, these are a new player's.</summary>
    private static readonly PerGame<GameData> _unsavedGameData = new(static () => new GameData());
    private static readonly PerGame<bool> _setBroadcastEvent = new(() => true);

    /// <summary>Whether assigning coins or boosters tells everybody.</summary>
    public static bool SetBroadcastEvent
    {
        get => _setBroadcastEvent.Value;
        set => _setBroadcastEvent.Value = value;
    }

    public static bool Initialized => _gameData.Value is not null;

    /// <summary>Null until the loading sequence has set it.</summary>
    public static DateTime? InstallTime { get => UserData.InstallTime; set => UserData.InstallTime = value; }

    private static GameData GameData => _gameData.Value ?? _unsavedGameData.Value;

    /// <summary>Hands over the older saved game, which still holds some values.</summary>
    public static void Init(GameData gameData) => _gameData.Value = gameData;

    /// <summary>The gallery opens screens without having loaded a player.</summary>
    public static void InitForExhibit() => _gameData.Value ??= new GameData();

    /// <summary>For important moments: sends what has changed now, not when its turn comes.</summary>
    public static void ForceSyncCloud(Action<SyncResult>? callback = null) => UserData.ForceSyncCloud(callback);

    private static void Broadcast<T>(EventID eventID, T value, bool broadcastEvent)
    {
        if (broadcastEvent)
            Messenger.Broadcast(eventID, value);
    }
}
