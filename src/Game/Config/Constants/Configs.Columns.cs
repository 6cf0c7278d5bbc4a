namespace Nimbril;

/// <content>Columns of the tables.</content>
public static partial class Configs
{
    public const string CSV_LEVEL = "level";
    public const string CSV_LEVEL_2 = "Level";
    public const string CSV_DESCRIPTION = "description";
    public const string CSV_VALUE = "value";
    public const string CSV_SPRITE_NAME = "sprite";
    public const string CSV_FUNCTION_TYPE = "function";
    public const string CSV_CHARACTER_TYPE = "character";
    public const string CSV_IAP_PACK_ID = "PackID";
    public const string CSV_IAP_SALE_PRICE = "SalePrice";
    public const string CSV_IAP_PACK_NAME = "PackName";
    public const string CSV_IAP_PRICE = "Price";
    public const string CSV_IAP_ITEM = "Item";
    public const string CSV_IAP_ITEM_EXTRA = "ItemExtra";
    public const string CSV_MILE = "Mile";
    public const string CSV_IAP_IS_BUNDLE = "IsBundle";
    public const string CSV_TYPE = "type";
    public const string CSV_RATIO_COIN = "ratioCoin";
    public const string CSV_RATIO_VIDEO = "ratioVideo";
    public const string CSV_SALE_OFF = "SaleOff";
    public const string CSV_ID_CHARACTER = "idCharacter";
    public const string CSV_ID_EMOTION = "idEmotion";
    public const string CSV_ID_SENTENCE = "idSentence";
    public const string CSV_LOCATION = "location";
    public const string CSV_ID_EMOTION_EXTRA = "idEmotionExtra";
    public const string CSV_IAP_EXTRA = "Extra";
    public const string CSV_RATIO = "Ratio";
    public const string CSV_FREE_RATIO = "FreeRatio";
    public const string CSV_BONUS_RATIO = "RatioBonus";
    public const string CSV_FREE_BONUS_RATIO = "FreeRatioBonus";

    public const string CSV_ID_ENGLISH = "English";
    public const string CSV_ID_JAPAN = "Japanese";
    public const string CSV_ID_FRENCH = "French";
    public const string CSV_ID_RUSSIAN = "Russian";
    public const string CSV_ID_GERMAN = "German";
    public const string CSV_ID_KOREAN = "Korean";
    public const string CSV_ID_SPANISH = "Spanish";
    public const string CSV_ID_CHINESESIMPLE = "ChineseSimplified";
    public const string CSV_ID_PORTUGESE = "Portuguese";
    public const string CSV_ID_ITALIAN = "Italian";
    public const string CSV_ID_HEBREW = "Hebrew";
    public const string CSV_ID_DUTCH = "Dutch";
}
