namespace Nimbril;

/// <content>Marks of what was done once, and records of the season and the tournament.</content>
public static partial class UserData
{
    private static readonly int _defaultLocalFlags = FlagHelper.CreateFlags(
        UserDataLocalFlags.SoundEnabled, UserDataLocalFlags.MusicEnabled, UserDataLocalFlags.VibrationEnabled);

    private static MarksValues Marks => _common.Value.Marks;

    public static SeasonSaveData SeasonSaveData => Marks.SeasonSaveData.SaveData;
    public static TournamentSaveData TournamentSaveData => Marks.TournamentSaveData.SaveData;

    public static bool IsOn(UserDataFlags flag) => Marks.Flags.IsBitOn((int)flag);
    public static void SetOn(UserDataFlags flag, bool on) => Marks.Flags.SetBitOn((int)flag, on);

    public static bool IsFunctionUnlocked(UnlockFunctionType type) => Marks.UnlockFunctionFlags.IsBitOn((int)type);
    public static void SetFunctionUnlocked(UnlockFunctionType type, bool on) => Marks.UnlockFunctionFlags.SetBitOn((int)type, on);

    public static bool IsOn(UserDataIAPFlags flag) => Marks.IAPFlags.IsBitOn((int)flag);
    public static void SetOn(UserDataIAPFlags flag, bool on) => Marks.IAPFlags.SetBitOn((int)flag, on);

    public static bool IsOn(UserDataLocalFlags flag) => Marks.LocalFlags.IsBitOn((int)flag);
    public static void SetOn(UserDataLocalFlags flag, bool on) => Marks.LocalFlags.SetBitOn((int)flag, on);

    /// <summary>What was once bought stays so. Only the super offer's mark is taken back, when the next offer begins.</summary>
    internal static int MergeIAPFlags(int local, int cloud)
        => FlagHelper.Set(local | cloud, (int)UserDataIAPFlags.BuySuperOffer,
            FlagHelper.IsOn(SyncFuncs2.Latest(local, cloud), (int)UserDataIAPFlags.BuySuperOffer));

    internal sealed class MarksValues(ValueList group)
    {
        public readonly FlagsController Flags = group.Flags(Keys2.Flags);
        public readonly LongFlagsController UnlockFunctionFlags = group.LongFlags(Keys2.UnlockFunctionFlags);
        public readonly FlagsController IAPFlags = group.Flags(Keys2.IAPFlags, MergeIAPFlags);
        public readonly FlagsController LocalFlags = group.Flags(Keys2.LocalFlags, _defaultLocalFlags, SyncFuncs2.Local);
        public readonly SaveDataController2<SeasonSaveData> SeasonSaveData = group.Record<SeasonSaveData>(Keys2.Season2);
        public readonly BoolController2 ClaimedSeasonLastRewards = group.Bool(Keys2.ClaimedSeasonLastRewards);
        public readonly SaveDataController2<TournamentSaveData> TournamentSaveData = group.Record<TournamentSaveData>(Keys2.Tournament);
    }
}
