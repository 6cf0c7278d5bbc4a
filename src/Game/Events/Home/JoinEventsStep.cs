using System;

namespace Nimbril;

/// <summary>
/// Points count only from joining on. So the player takes part in a new edition, and has its icon, from his first visit on; only the
/// invitation may wait.
/// </summary>
[MenuStep(350)]
internal sealed class JoinEventsStep : MenuStep
{
    public override void Run(Callback done)
        => Join(RollAndWinEvent.IsNew, typeof(IPopupRollnWin), () => Join(DecoEvent.IsNew, typeof(IPopupDecoSimulation), done));

    private static void Join(bool isNew, Type popupType, Callback done)
    {
        if (isNew && PanelHelper.GetSagaIcon<BaseIconEvent>(null, popupType) is { } icon)
            icon.LoadAndRefresh(done);
        else
            done();
    }
}
