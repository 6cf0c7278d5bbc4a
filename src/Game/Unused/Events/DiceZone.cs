namespace Nimbril;

public sealed class DiceZone : MiniEventZone
{
    public override int LevelPerZone => 24;
}
