namespace Nimbril;

/// <content>Which boosters and begin items the player has, or has had.</content>
public static partial class GamePrefs
{
    public static bool JokerUnlocked
    {
        get => IsUnlocked(UserData.Assets.RainbowBuses, UserDataFlags.RainbowBusUnlocked);
        set => UserData.SetOn(UserDataFlags.RainbowBusUnlocked, value);
    }

    public static bool ClownUnlocked
    {
        get => IsUnlocked(UserData.Assets.TowTrucks, UserDataFlags.TowTruckUnlocked);
        set => UserData.SetOn(UserDataFlags.TowTruckUnlocked, value);
    }

    public static bool PoliceCarUnlocked
    {
        get => IsUnlocked(UserData.Assets.PoliceCars, UserDataFlags.PoliceCarUnlocked);
        set => UserData.SetOn(UserDataFlags.PoliceCarUnlocked, value);
    }

    public static bool ChangeCarUnlocked
    {
        get => IsUnlocked(UserData.Assets.ChangeCars, UserDataFlags.ChangeCarUnlocked);
        set
        {
            UserData.SetOn(UserDataFlags.ChangeCarUnlocked, value);
            SetFunctionUnlocked(UnlockFunctionType.ChangeCar, value);
        }
    }

    public static bool NextCarUnlocked
    {
        get => IsUnlocked(UserData.Assets.NextCars, UserDataFlags.NextCarUnlocked);
        set => UserData.SetOn(UserDataFlags.NextCarUnlocked, value);
    }

    public static bool AddMoveUnlocked
    {
        get => IsUnlocked(UserData.Assets.AddMoves, UserDataFlags.AddMoveUnlocked);
        set => UserData.SetOn(UserDataFlags.AddMoveUnlocked, value);
    }

    public static bool DoubleManaUnlocked
    {
        get => IsUnlocked(UserData.Assets.DoubleManas, UserDataFlags.DoubleManaUnlocked);
        set => UserData.SetOn(UserDataFlags.DoubleManaUnlocked, value);
    }

    public static bool IsBoosterUnlocked(BoosterType type) => type switch
    {
        BoosterType.Joker => JokerUnlocked,
        BoosterType.Clown => ClownUnlocked,
        BoosterType.PoliceCar => PoliceCarUnlocked,
        BoosterType.ChangeCar => ChangeCarUnlocked,
        _ => false,
    };

    public static int GetBoosterCount(BoosterType type) => type switch
    {
        BoosterType.Joker => Jokers,
        BoosterType.Clown => Clowns,
        BoosterType.PoliceCar => PoliceCars,
        BoosterType.ChangeCar => ChangeCars,
        _ => 0,
    };

    public static int GetBeginItemCount(BeginItemType type) => type switch
    {
        BeginItemType.NextCar => NextCars,
        BeginItemType.AddMove => AddMoves,
        BeginItemType.DoubleMana => DoubleManas,
        _ => 0,
    };
}
