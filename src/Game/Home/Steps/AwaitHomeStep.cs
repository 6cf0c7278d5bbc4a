using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>
/// While a step waits for the server, the player may open the map of an event or a video. The next one then waits for his return.
/// </summary>
internal sealed class AwaitHomeStep : MenuStep
{
    public override bool IsDue => !IsHome;

    private static bool IsHome => !AdsManager.ShowingAd && PanelHelper.GetMainMenu() is not PanelHome { IsOpen: false };

    public override void Run(Callback done) => MainMenu.Instance!.StartRoutine(Await(done));

    private static IEnumerator<Pause> Await(Callback done)
    {
        yield return Pause.Until(static () => IsHome);
        done();
    }
}
