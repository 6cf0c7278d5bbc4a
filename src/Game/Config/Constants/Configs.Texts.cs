namespace Nimbril;

/// <content>Forms of labels, and the marks in the texts of story dialogues.</content>
public static partial class Configs
{
    public const string LinkFormat = "<u><i>{0}</i></u>";
    public const string FORMAT_COUNT_CHEST_STAR = "{0}/{1}";
    public const string FORMAT_VALUE_TARGET = "0/{0}";
    public const string AmountFormat = "x{0}";
    public const string FORMAT_LOCATION_IAP = "{0},{1},{2}";
    public const string FORMAT_TIME = "{0}:{1}:{2}";
    public const string FORMAT_PRICE = "${0}";
    public const string FORMAT_PRICE_LABEL = "{0}{1}";
    public const string FORMAT_SALE_OFF = "<size=75>{0}%</size>\nOff";
    public const string FORMAT_WEEKEND_SALE_OFF = "<size=50>{0}%</size>\nOff";
    public const string FORMAT_ADD_ITEM = "+{0}";
    public const string FORMAT_USE_ITEM = "-{0}";
    public const string FORMAT_AMOUNT_REWARD = "+{0}";
    public const string FORMAT_AMOUNT_COINS = "{0}";
    public const string FORMAT_UNLIMITED_LIVES = "{0}h";
    public const string FORMAT_UNLIMITED_LIVES_MIN = "{0}m";
    public const string FORMAT_COUNT_TIME = "{0}s";
    public const string TEXT_FREE_NOW = "Open now";
    public const string TEXT_BUTTON_OK = "OK";
    public const string TEXT_NONE = "None";
    public const string NOTIFICATION_COLOR = "#3F98F1";
    public const string TEXT_BB = "<color=#0000ffff><b>{0}</b></color> ";
    public const string TEXT_BR = "<color=#ff0000ff><b>{0}</b></color> ";
    public const string TEXT_BG = "<color=#008000ff><b>{0}</b></color> ";
    public const string TEXT_IV = "<color=#800000ff><b><i>{0}</i></b></color> ";
    public const string TEXT_SKILLSCREEN_ONELINE = "<color=red>{0}</color><color=white>{1}</color>";
    public const string CHAR_OPEN = "{";
    public const string CHAR_CLOSE = "}";

    public const char TEXT_BOLD_BLUE = '@';
    public const char TEXT_BOLD_RED = '#';
    public const char TEXT_BOLD_GREEN = '$';
    public const char TEXT_ITALIC_VIOLET = '^';
    public const char DOT = '.';
    public const char QUESTIONMARK = '?';
    public const char EXCLAMATIONMARK = '!';
    public const char SPACE_CHAR = ' ';

    /// <summary>Between an item's kind and its count.</summary>
    public const char PIPE = '|';
}
