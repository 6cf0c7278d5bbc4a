namespace Nimbril;

/// <content>Forms of labels, and the marks in the texts of story dialogues.</content>
public static partial class Configs
{
    public const string FORMAT_COUNT_CHEST_STAR = "{0}/{1}";
    public const string FORMAT_PRICE = "${0}";
    public const string FORMAT_ADD_ITEM = "+{0}";
    public const string FORMAT_USE_ITEM = "-{0}";
    public const string FORMAT_AMOUNT_REWARD = "+{0}";
    public const string FORMAT_AMOUNT_COINS = "{0}";
    public const string TEXT_NONE = "None";
    public const string NOTIFICATION_COLOR = "#3F98F1";

    /// <summary>Between an item's kind and its count.</summary>
    public const char PIPE = '|';
}
