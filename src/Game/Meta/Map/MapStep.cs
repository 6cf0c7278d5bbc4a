using Engine;

namespace Nimbril;

/// <summary>Builds the map's templates, which would make its first frame a long one.</summary>
[LoadingStep(1170)]
internal sealed class MapStep : LoadingStep
{
    public override bool IsDue => Loading.HasMap;

    public override void Run(Callback done)
    {
        Resources.Load<GameObject>(SagaTemplate.Path);
        Resources.Load<GameObject>(ZoneTemplate.Path);
        done();
    }
}
