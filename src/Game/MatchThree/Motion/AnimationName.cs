namespace MatchThree;

public static class AnimationName
{
    // Items
    public const string NoAnim = "NoAnim";
    public const string Idle = "Idle";
    public const string Break = "Break";
    public const string EntryFall = "EntryFall";
    public const string Drop = "Drop";
    public const string Create = "Create";
    public const string Active = "Active";
    public const string SlidingHor = "SlidingHor";
    public const string SlidingVer = "SlidingVer";
    public const string FadeRed = "FadeRed";
    public const string FadeBlue = "FadeBlue";
    public const string FadeGreen = "FadeGreen";
    public const string FadeYellow = "FadeYellow";
    public const string FadePurple = "FadePurple";
    public const string Vibrate = "Vibrate";
    public const string Rotate = "Rotate";
    public const string TntCombine = "TntCombine";
    public const string EntryTnt = "EntryTnt";
    public const string ObstacleDamage = "ObstacleDamage";

    // The board
    public const string BoardEntry = "BoardEntry";
    public const string BoardIdle = "BoardIdle";
    public const string BoardExit = "BoardExit";
    public const string VibrateBoard = "VibrateBoard";

    // Popups and buttons
    public const string PopUpEntry = "PopUpEntry";
    public const string PopUpExit = "PopUpExit";
    public const string PopUpShow = "PopUpShow";
    public const string PopUpHide = "PopUpHide";
    public const string NavButtonIdle = "NavButton";
    public const string NavButtonSelected = "NavButtonSelected";
    public const string ButtonPress = "ButtonPress";
    public const string RoundButtonPress = "RoundButtonPress";
    public const string SettingPress = "SettingButtonPress";
    public const string ShowSetting = "ShowSetting";
    public const string HideSetting = "HideSetting";
    public const string DefaultSetting = "DefaultSetting";
    public const string AdsIdle = "AdsIdle";
    public const string AdsIdle1 = "AdsIdle1";
    public const string PackIdle1 = "PackIdle1";
    public const string ShopItemEntry = "ShopItemEntry";
    public const string ShopItemExit = "ShopItemExit";
}

public static class AnimationParam
{
    public const string SwitchIdle = "SwitchToIdle1";
}
