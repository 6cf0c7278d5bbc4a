using System;

namespace Nimbril.SavedGame;

/// <content>Who the player is, what they have, and how far they have come.</content>
public sealed partial class GameData
{
    public int Coins { get => _values.Coins.Value; set => _values.Coins.Set(value); }
    public int Stars { get => _values.Stars.Value; set => _values.Stars.Set(value); }
    public int PiggyCoins { get => _values.PiggyCoins.Value; set => _values.PiggyCoins.Set(value); }
    public int StartRewardStars { get => _values.StartRewardStars.Value; set => _values.StartRewardStars.Set(value); }
    public int ExtraLives { get => _values.ExtraLives.Value; set => _values.ExtraLives.Set(value); }
    public int ExtraTickets { get => _values.ExtraTickets.Value; set => _values.ExtraTickets.Set(value); }
    public int Jokers { get => _values.Jokers.Value; set => _values.Jokers.Set(value); }
    public int Clowns { get => _values.Clowns.Value; set => _values.Clowns.Set(value); }
    public int PoliceCars { get => _values.PoliceCars.Value; set => _values.PoliceCars.Set(value); }
    public int ChangeCars { get => _values.ChangeCars.Value; set => _values.ChangeCars.Set(value); }
    public int NextCars { get => _values.NextCars.Value; set => _values.NextCars.Set(value); }
    public int AddMoves { get => _values.AddMoves.Value; set => _values.AddMoves.Set(value); }
    public int DoubleManas { get => _values.DoubleManas.Value; set => _values.DoubleManas.Set(value); }
    public int BrainOutTickets { get => _values.BrainOutTickets.Value; set => _values.BrainOutTickets.Set(value); }

    public int FreeLives { get => _values.FreeLives.Value; set => _values.FreeLives.Value = value; }
    public int ExtraMaxLives { get => _values.ExtraMaxLives.Value; set => _values.ExtraMaxLives.Value = value; }
    public DateTime? FreeLifeNextTime { get => _values.FreeLifeNextTime.Value; set => _values.FreeLifeNextTime.Value = value; }
    public DateTime? FreeLifeVideoNextTime
    {
        get => _values.FreeLifeVideoNextTime.Value;
        set => _values.FreeLifeVideoNextTime.Value = value;
    }
    public DateTime? UnlimitedLivesEndTime
    {
        get => _values.UnlimitedLivesEndTime.Value;
        set => _values.UnlimitedLivesEndTime.Value = value;
    }
    public int FreeTickets { get => _values.FreeTickets.Value; set => _values.FreeTickets.Value = value; }
    public DateTime? FreeTicketNextTime { get => _values.FreeTicketNextTime.Value; set => _values.FreeTicketNextTime.Value = value; }

    public int CurrentLevel { get => _values.CurrentLevel.Value; set => _values.CurrentLevel.Value = value; }
    public int MaxLevel { get => _values.MaxLevel.Value; set => _values.MaxLevel.Value = value; }
    public int MiniGameMaxLevel { get => _values.MiniGameMaxLevel.Value; set => _values.MiniGameMaxLevel.Value = value; }
    public int CountWinLevel { get => _values.CountWinLevel.Value; set => _values.CountWinLevel.Value = value; }
    public int WinStreak { get => _values.WinStreak.Value; set => _values.WinStreak.Value = value; }
    public int MaxLevelLoseCount { get => _values.MaxLevelLoseCount.Value; set => _values.MaxLevelLoseCount.Value = value; }
    public int MaxLevelLoseCount2 { get => _values.MaxLevelLoseCount2.Value; set => _values.MaxLevelLoseCount2.Value = value; }
    public int ForcedVariantLevel { get => _values.ForcedVariantLevel.Value; set => _values.ForcedVariantLevel.Value = value; }
    public int SessionCount { get => _values.SessionCount.Value; set => _values.SessionCount.Value = value; }
    public DateTime? SessionLastStartTime { get => _values.SessionLastStartTime.Value; set => _values.SessionLastStartTime.Value = value; }
    public DateTime? SessionLastEndTime { get => _values.SessionLastEndTime.Value; set => _values.SessionLastEndTime.Value = value; }
    public int SessionLastStartMaxLevel
    {
        get => _values.SessionLastStartMaxLevel.Value;
        set => _values.SessionLastStartMaxLevel.Value = value;
    }
    public int SessionLastEndMaxLevel { get => _values.SessionLastEndMaxLevel.Value; set => _values.SessionLastEndMaxLevel.Value = value; }

    public int Flags { get => _values.Flags.Value; set => _values.Flags.Value = value; }
    public int LocalFlags { get => _values.LocalFlags.Value; set => _values.LocalFlags.Value = value; }
    public long UnlockFunctions { get => _values.UnlockFunctions.Value; set => _values.UnlockFunctions.Value = value; }

    public string FirstInstallAppVersion
    {
        get => _values.FirstInstallAppVersion.Value;
        set => _values.FirstInstallAppVersion.Value = value;
    }
    public int FirstInstallDataVersion
    {
        get => _values.FirstInstallDataVersion.Value;
        set => _values.FirstInstallDataVersion.Value = value;
    }
    public string NewUserID { get => _values.NewUserID.Value; set => _values.NewUserID.Value = value; }
    public string UserName { get => _values.UserName.Value; set => _values.UserName.Value = value; }
    public int UserNameType { get => _values.UserNameType.Value; set => _values.UserNameType.Value = value; }
    public int AvatarID { get => _values.AvatarID.Value; set => _values.AvatarID.Value = value; }
    public int AvatarBorderID { get => _values.AvatarBorderID.Value; set => _values.AvatarBorderID.Value = value; }
    public int PreviewAvatarBorderID { get => _values.PreviewAvatarBorderID.Value; set => _values.PreviewAvatarBorderID.Value = value; }
    public int BoughtAvatar { get => _values.BoughtAvatar.Value; set => _values.BoughtAvatar.Value = value; }
    public int NewAvatar { get => _values.NewAvatar.Value; set => _values.NewAvatar.Value = value; }
    public int BoughtAvatarBorder { get => _values.BoughtAvatarBorder.Value; set => _values.BoughtAvatarBorder.Value = value; }
    public int NewAvatarBorder { get => _values.NewAvatarBorder.Value; set => _values.NewAvatarBorder.Value = value; }
    public string FacebookName { get => _values.FacebookName.Value; set => _values.FacebookName.Value = value; }
    public string FacebookID { get => _values.FacebookID.Value; set => _values.FacebookID.Value = value; }

    public void UnlockAllAvatar() => BoughtAvatar = (1 << 25) - 1;

    public void UnlockAllAvatarBorder() => BoughtAvatarBorder = (1 << 9) - 1;
}
