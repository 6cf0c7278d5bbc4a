/*
 * Covers the change of colour with white puffs and a burst of white sparks.
 */
using Engine;

namespace Nimbril;

/// <summary>A car takes another colour.</summary>
[Template("Effects/MonoCarChange")]
public sealed class MonoCarChangeEffect : Effect
{
    protected override void Draw(GameObject root) => root.Puffs(6, Color.White).Burst("spark", 6, Color.White);
}
