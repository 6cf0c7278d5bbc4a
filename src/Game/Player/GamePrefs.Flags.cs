namespace Nimbril;

/// <content>Marks of the older saved game, and single bits of any word.</content>
public static partial class GamePrefs
{
    public static bool IsFlagOn(GameFlags flag) => FlagHelper.IsOn(GameData.Flags, flag);
    public static void SetFlagOn(GameFlags flag, bool isOn) => GameData.Flags = FlagHelper.SetOn(GameData.Flags, flag, isOn);

    public static bool IsFlagOn(GameLocalFlags flag) => FlagHelper.IsOn(GameData.LocalFlags, flag);
    public static void SetFlagOn(GameLocalFlags flag, bool isOn) => GameData.LocalFlags = FlagHelper.SetOn(GameData.LocalFlags, flag, isOn);

    public static bool IsOn(int flags, int bit) => FlagHelper.IsOn(flags, bit);
    public static int Set(int flags, int bit, bool isOn) => FlagHelper.Set(flags, bit, isOn);
}
