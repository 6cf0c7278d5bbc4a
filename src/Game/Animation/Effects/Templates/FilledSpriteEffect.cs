using Engine;

namespace Nimbril;

/// <summary>A picture that disappears from one side.</summary>
[Template("Effects/FilledSprite")]
public sealed class FilledSpriteEffect : Effect
{
    protected override bool IsKept => true;

    protected override void Draw(GameObject root)
        => root.With<FilledSprite>(sprite => sprite.SortingLayerID = SortingLayers.EffectID);
}
