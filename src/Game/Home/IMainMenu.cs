using System.Numerics;
using Nimbril;
using Pellwright;

/// <summary>The home screen, as a popup that is always open.</summary>
public interface IMainMenu : IPopup
{
    /// <summary>Gives the player the gift for a new zone.</summary>
    void OnClaimReward(Callback? onClose);

    /// <summary>Shows what that gift holds, in a bubble at a place of the world.</summary>
    void OnViewReward(Vector3 position);
}

public interface IOpenMainPanel
{
    void OnOpenMainPanel(MainPanelID mainPanelID);
}
