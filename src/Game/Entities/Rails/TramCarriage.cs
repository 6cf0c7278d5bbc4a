namespace Nimbril;

public sealed class TramCarriage : Carriage
{
    public override EntityType Type => EntityType.Tram;

    public override int Score => Configs.TramScore;
}
