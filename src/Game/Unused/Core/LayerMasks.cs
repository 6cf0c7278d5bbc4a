/// <summary>Layers by which cameras choose what they show.</summary>
public static class LayerMasks
{
    public const int UI = 5;
}
