using System;
using Engine;

namespace Nimbril;

/// <summary>Asks for the bundles of the events that run.</summary>
[LoadingStep(900)]
internal sealed class InitAssetBundle : LoadingStep
{
    public override void Run(Callback done)
    {
        EventAssetBundle.LoadAssetBundle();
        foreach (var type in Game.Current.Types.Implementing<ILoadAtStart>())
            Game.Current.Post(((ILoadAtStart)Activator.CreateInstance(type)!).LoadAtStart);
        done();
    }
}
