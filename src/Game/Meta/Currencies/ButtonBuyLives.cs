using Nimbril;
using Pellwright;

/// <summary>Opens the refill of lives in the main menu.</summary>
public sealed class ButtonBuyLives : BaseButton
{
    public static void OpenRefill()
    {
        PathTypeIDWrap.MenuRefillLive();
        PanelHelper.ShowRefillLive<IBuyLiveMainMenu>(SceneID.MainMenu, null, null);
    }

    protected override void ClickButton() => OpenRefill();
}
