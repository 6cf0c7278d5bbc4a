using Nimbril;
using Pellwright;

public interface IWelcomeLevelReward : IPopup
{
    void OnShow(Callback? onClose);
}

public interface IPremiumReward : IPopup
{
    void OnShow(Callback? onClose);
}

/// <content>Gifts that have a popup of their own, in which the player claims them.</content>
public static partial class PanelHelper
{
    public static void ShowWelcomeLevelReward(Callback? onClose) => GetInstanceOr<IWelcomeLevelReward>(onClose)?.OnShow(onClose);

    public static void ShowPremiumReward(Callback? onClose) => GetInstanceOr<IPremiumReward>(onClose)?.OnShow(onClose);
}
