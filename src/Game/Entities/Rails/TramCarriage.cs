/*
 * Gives a tram's carriage its entity type and a score of 500.
 */
namespace Nimbril;

public sealed class TramCarriage : Carriage
{
    public override EntityType Type => EntityType.Tram;

    public override int Score => Configs.TramScore;
}

public static partial class Configs
{
    public const int TramScore = 500;
}
