using System;

namespace Nimbril;

/// <content>What the player owns and can spend.</content>
public static partial class UserData
{
    internal static AssetsValues Assets => _common.Value.Assets;

    public static int Coins { get => Assets.Coins.Value; set => Assets.Coins.Set(value); }
    public static int FreeLives { get => Assets.FreeLives.Value; set => Assets.FreeLives.Value = value; }
    public static int ExtraLives { get => Assets.ExtraLives.Value; set => Assets.ExtraLives.Set(value); }
    public static DateTime? FreeLifeNextTime { get => Assets.FreeLifeNextTime.Value; set => Assets.FreeLifeNextTime.Value = value; }
    public static DateTime? UnlimitedLivesEndTime
    {
        get => Assets.UnlimitedLivesEndTime.Value;
        set => Assets.UnlimitedLivesEndTime.Value = value;
    }
    public static int FreeTickets { get => Assets.FreeTickets.Value; set => Assets.FreeTickets.Value = value; }
    public static int ExtraTickets { get => Assets.ExtraTickets.Value; set => Assets.ExtraTickets.Set(value); }
    public static DateTime? FreeTicketNextTime { get => Assets.FreeTicketNextTime.Value; set => Assets.FreeTicketNextTime.Value = value; }
    public static int RainbowBuses { get => Assets.RainbowBuses.Value; set => Assets.RainbowBuses.Set(value); }
    public static int TowTrucks { get => Assets.TowTrucks.Value; set => Assets.TowTrucks.Set(value); }
    public static int PoliceCars { get => Assets.PoliceCars.Value; set => Assets.PoliceCars.Set(value); }
    public static int ChangeCars { get => Assets.ChangeCars.Value; set => Assets.ChangeCars.Set(value); }
    public static int NextCars { get => Assets.NextCars.Value; set => Assets.NextCars.Set(value); }
    public static int AddMoves { get => Assets.AddMoves.Value; set => Assets.AddMoves.Set(value); }
    public static int DoubleManas { get => Assets.DoubleManas.Value; set => Assets.DoubleManas.Set(value); }

    internal sealed class AssetsValues(ValueList group)
    {
        public readonly SharedIntController Coins = group.Shared(Keys2.Coin);
        public readonly IntController2 FreeLives = group.Int(Keys2.FreeLife, SyncFuncs2.Local);
        public readonly SharedIntController ExtraLives = group.Shared(Keys2.ExtraLife);
        public readonly IntController2 ExtraMaxLives = group.Int(Keys2.ExtraMaxLife);
        public readonly DateTimeController2 FreeLifeNextTime = group.Date(Keys2.FreeLifeNextTime, DateTimeSyncType2.None);
        public readonly DateTimeController2 FreeLifeVideoNextTime = group.Date(Keys2.FreeLifeVideoNextTime, DateTimeSyncType2.None);
        public readonly DateTimeController2 UnlimitedLivesEndTime = group.Date(Keys2.UnlimitedLivesEndTime);
        public readonly IntController2 FreeTickets = group.Int(Keys2.FreeTicket, SyncFuncs2.Local);
        public readonly SharedIntController ExtraTickets = group.Shared(Keys2.ExtraTicket);
        public readonly DateTimeController2 FreeTicketNextTime = group.Date(Keys2.FreeTicketNextTime, DateTimeSyncType2.None);
        public readonly SharedIntController RainbowBuses = group.Shared(Keys2.RainbowBus);
        public readonly SharedIntController TowTrucks = group.Shared(Keys2.TowTruck);
        public readonly SharedIntController PoliceCars = group.Shared(Keys2.PoliceCar);
        public readonly SharedIntController ChangeCars = group.Shared(Keys2.ChangeCar);
        public readonly SharedIntController NextCars = group.Shared(Keys2.NextCar);
        public readonly SharedIntController AddMoves = group.Shared(Keys2.AddMove);
        public readonly SharedIntController DoubleManas = group.Shared(Keys2.DoubleMana);
    }
}
