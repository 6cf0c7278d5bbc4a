namespace MatchThree;

/// <content>Nothing in the game uses these names.</content>
public static partial class AnimationName
{
    public const string EntryFall = "EntryFall";
    public const string Rotate = "Rotate";
    public const string TntCombine = "TntCombine";
    public const string EntryTnt = "EntryTnt";
    public const string BoardExit = "BoardExit";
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
