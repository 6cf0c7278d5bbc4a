/// <summary>Numbers that shaders take from a material.</summary>
public static class MaterialProperties
{
    /// <summary>In pixels of the design.</summary>
    public const string OutlineWidth = "_OutlineWidth";
}
