namespace Nimbril;

/// <content>Columns of the tables.</content>
public static partial class Configs
{
    public const string CSV_LEVEL = "level";
    public const string CSV_LEVEL_2 = "Level";
    public const string CSV_IAP_PACK_ID = "PackID";
    public const string CSV_IAP_SALE_PRICE = "SalePrice";
    public const string CSV_IAP_PACK_NAME = "PackName";
    public const string CSV_IAP_PRICE = "Price";
    public const string CSV_IAP_ITEM = "Item";
    public const string CSV_MILE = "Mile";
    public const string CSV_IAP_IS_BUNDLE = "IsBundle";
    public const string CSV_SALE_OFF = "SaleOff";
    public const string CSV_ID_CHARACTER = "idCharacter";
    public const string CSV_ID_EMOTION = "idEmotion";
    public const string CSV_LOCATION = "location";
    public const string CSV_ID_EMOTION_EXTRA = "idEmotionExtra";
    public const string CSV_IAP_EXTRA = "Extra";
    public const string CSV_RATIO = "Ratio";
    public const string CSV_FREE_RATIO = "FreeRatio";
    public const string CSV_BONUS_RATIO = "RatioBonus";
    public const string CSV_FREE_BONUS_RATIO = "FreeRatioBonus";
}
