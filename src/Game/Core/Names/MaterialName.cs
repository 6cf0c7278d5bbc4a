/// <summary>Font and text materials. Each name is a key of its catalog.</summary>
public static class MaterialName
{
    /// <summary>
    /// The value is the identifier itself, so BlueOutLine holds "BlueOutLine". Renaming a constant
    /// therefore changes the key that is looked up, and the catalog entry has to change with it.
    /// Assemblies that use a constant have its value compiled in and need a rebuild to see the new
    /// one.
    /// </summary>
    public const string BlueOutLine = nameof(BlueOutLine);
    public const string LightBlueOutLine = nameof(LightBlueOutLine);
    public const string Blue = nameof(Blue);
    public const string GrayOutLine = nameof(GrayOutLine);
    public const string Gray = nameof(Gray);
    public const string GreenOutLine = nameof(GreenOutLine);
    public const string OrangeOutLine = nameof(OrangeOutLine);
    public const string Orange = nameof(Orange);
    public const string RedOutLine = nameof(RedOutLine);
    public const string YellowOutLine = nameof(YellowOutLine);
    public const string Yellow = nameof(Yellow);
    public const string DarkOrange = nameof(DarkOrange);
    public const string LightGreenOutLine = nameof(LightGreenOutLine);
    public const string PinkOutLine = nameof(PinkOutLine);
    public const string PurpleOutLine = nameof(PurpleOutLine);
    public const string Green = nameof(Green);
}
