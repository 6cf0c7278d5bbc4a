using Engine;

namespace Nimbril;

/// <summary>
/// The map takes its look when it opens. The winter skin is usually on the disk and only a few frames behind, so it gets a moment to
/// catch up; a download is not waited for any longer than that.
/// </summary>
[LoadingStep(1200)]
internal sealed class WinterMapStep : LoadingStep
{
    private const float Patience = 1;

    public override void Run(Callback done) => Wait(Clock.Time + Patience, done);

    private static void Wait(double deadline, Callback done)
    {
        var isOnItsWay = RemoteConfig.EventType == SpecialEventType.Xmas && EventAssetBundle.IsLoading;
        if (Loading.HasMap && isOnItsWay && Clock.Time < deadline)
            Manager.Instance.CallOnUpdate(() => Wait(deadline, done));
        else
            done();
    }
}
