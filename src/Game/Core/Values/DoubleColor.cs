using Engine;

public sealed record DoubleColor(Color Color1, Color Color2)
{
    public DoubleColor() : this(Color.White, Color.White)
    {
    }

    public Color Get(bool isColor1) => isColor1 ? Color1 : Color2;
}
