namespace Nimbril;

/// <summary>The catalogues and tables that everything asks for. Together they take less than a frame.</summary>
[LoadingStep(300)]
internal sealed class CataloguesStep : LoadingStep
{
    public override void Run(Callback done)
    {
        Callback<Callback>[] preloads =
        [
            EffectFactory.Preload, EntityFactory.Preload, SpriteFactory.Preload, UIFactory.Preload,
            LevelConfig.Preload, MainGameConfig.Preload, LevelUnlockFunctionScriptableObject.Preload, TextManager.Preload,
        ];
        var left = preloads.Length;
        foreach (var preload in preloads)
        {
            preload(() =>
            {
                if (--left == 0)
                    done();
            });
        }
    }
}
