namespace Nimbril;

/// <content>Other players on the map.</content>
public sealed partial class MainMenu
{
    /// <summary>Whether somebody else stands on that level, and with which picture.</summary>
    public static bool HasOtherAvatar(int level, out int index)
    {
        index = Configs.IsReskin ? -1 : Configs.LIST_ID_LEVEL_ITEMMAP.IndexOf(level);
        return index >= 0;
    }
}
