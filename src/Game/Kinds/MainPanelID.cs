namespace Nimbril;

public enum MainPanelID
{
    Non = -1,
    Setting,
    ShopIAP,
    SelectLevel,
    Rush,
    Live,
    Ranking,
}
