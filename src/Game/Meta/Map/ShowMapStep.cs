using Nimbril.Actions;

namespace Nimbril;

/// <summary>
/// The last step of a visit: the map takes over, and plays what a win has changed. A player who has gone on to another page finds
/// that when he comes back.
/// </summary>
[MenuStep(900)]
internal sealed class ShowMapStep : MenuStep
{
    /// <summary>A frame later: an offer that is left for the shop ends just before the page turns. Meanwhile no level opens.</summary>
    public override void Run(Callback done) => MainMenu.Instance!.DelayCallFunc(0.02f, UserInput.HoldUntil(MainMenu.Instance, () =>
    {
        if (MenuVisit.IsOnMap)
            PanelHelper.MainSaga?.OnShow();
        else
            Messenger.AddListener<MainPanelID>(EventID.OpenMainPanel, OnOpenMainPanel);
        done();
    }));

    private void OnOpenMainPanel(MainPanelID page)
    {
        if (page != MainPanelID.SelectLevel)
            return;
        Messenger.RemoveListener<MainPanelID>(EventID.OpenMainPanel, OnOpenMainPanel);
        PanelHelper.MainSaga?.OnShow();
    }
}
