namespace Nimbril;

/// <summary>The token that is being read, for the kinds that make their entities themselves.</summary>
public sealed class CreateEntityParams
{
    public IBoard Board { get; set; } = null!;

    public int[] Params { get; set; } = [];

    public int ParamCount { get; set; }
}
