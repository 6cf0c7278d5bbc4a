using Engine;

namespace Nimbril;

/// <summary>Mana that a match has left. It waits there until it is collected.</summary>
[Template("Effects/ManaBubble")]
public sealed class ManaBubbleEffect : Effect
{
    protected override bool IsKept => true;

    /// <summary>It pops up when the car has burst, and hangs there.</summary>
    protected override void Draw(GameObject root)
    {
        var mana = root.AddParticles("mana");
        (mana.Burst, mana.Life, mana.Speed, mana.SizeOverLife) = (1, 10, 0, "0:0 0.03:0 0.04:1.25 0.05:1 1:1");
    }
}
