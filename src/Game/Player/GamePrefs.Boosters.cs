using System;

namespace Nimbril;

/// <content>Coins, boosters for use in a level, and items to begin a level with.</content>
public static partial class GamePrefs
{
    private static int _Coins { get => UserData.Coins; set => UserData.Coins = value; }

    public static int Coins { get => _Coins; set => SetCoins(value, SetBroadcastEvent); }
    public static int Jokers { get => UserData.RainbowBuses; set => SetJokers(value, SetBroadcastEvent); }
    public static int Clowns { get => UserData.TowTrucks; set => SetClowns(value, SetBroadcastEvent); }
    public static int PoliceCars { get => UserData.PoliceCars; set => SetPoliceCars(value, SetBroadcastEvent); }
    public static int ChangeCars { get => UserData.ChangeCars; set => SetChangeCars(value, SetBroadcastEvent); }

    // The begin items always tell of a change.

    public static int NextCars
    {
        get => UserData.NextCars;
        set => SetBooster(UserData.Assets.NextCars, UserDataFlags.NextCarUnlocked, EventID.NextCarChanged, value, true);
    }

    public static int AddMoves
    {
        get => UserData.AddMoves;
        set => SetBooster(UserData.Assets.AddMoves, UserDataFlags.AddMoveUnlocked, EventID.AddMovesChanged, value, true);
    }

    public static int DoubleManas
    {
        get => UserData.DoubleManas;
        set => SetBooster(UserData.Assets.DoubleManas, UserDataFlags.DoubleManaUnlocked, EventID.DoubleManaChanged, value, true);
    }

    public static void AddCoins(int coins, bool broadcastEvent = AddBroadcastEvent) => SetCoins(Coins + coins, broadcastEvent);
    public static void AddJokers(int jokers, bool broadcastEvent = AddBroadcastEvent) => SetJokers(Jokers + jokers, broadcastEvent);
    public static void AddClowns(int clowns, bool broadcastEvent = AddBroadcastEvent) => SetClowns(Clowns + clowns, broadcastEvent);
    public static void AddPoliceCars(int policeCars, bool broadcastEvent = AddBroadcastEvent)
        => SetPoliceCars(PoliceCars + policeCars, broadcastEvent);
    public static void AddChangeCars(int changeCars, bool broadcastEvent = AddBroadcastEvent)
        => SetChangeCars(ChangeCars + changeCars, broadcastEvent);

    public static void SetCoins(int coins, bool broadcastEvent)
    {
        coins = Math.Max(0, coins);
        if (coins == _Coins)
            return;
        _Coins = coins;
        Broadcast(EventID.CoinsChanged, coins, broadcastEvent);
    }

    public static void SetJokers(int jokers, bool broadcastEvent)
        => SetBooster(UserData.Assets.RainbowBuses, UserDataFlags.RainbowBusUnlocked, EventID.JokersChanged, jokers, broadcastEvent);

    public static void SetClowns(int clowns, bool broadcastEvent)
        => SetBooster(UserData.Assets.TowTrucks, UserDataFlags.TowTruckUnlocked, EventID.ClownsChanged, clowns, broadcastEvent);

    public static void SetPoliceCars(int policeCars, bool broadcastEvent)
        => SetBooster(UserData.Assets.PoliceCars, UserDataFlags.PoliceCarUnlocked, EventID.PoliceCarsChanged, policeCars, broadcastEvent);

    public static void SetChangeCars(int changeCars, bool broadcastEvent)
    {
        if (changeCars > 0 && !ChangeCarUnlocked)
            ChangeCarUnlocked = true;
        SetBooster(UserData.Assets.ChangeCars, UserDataFlags.ChangeCarUnlocked, EventID.ChangeCarsChanged, changeCars, broadcastEvent);
    }

    /// <summary>What one has got once stays unlocked when it is used up.</summary>
    private static void SetBooster(SharedIntController booster, UserDataFlags unlocked, EventID changed, int count, bool broadcastEvent)
    {
        if (count > 0 && !IsUnlocked(booster, unlocked))
            UserData.SetOn(unlocked, true);
        if (count == booster.Value)
            return;
        booster.Set(count);
        Broadcast(changed, count, broadcastEvent);
    }

    private static bool IsUnlocked(SharedIntController booster, UserDataFlags unlocked) => booster.Value > 0 || UserData.IsOn(unlocked);
}
