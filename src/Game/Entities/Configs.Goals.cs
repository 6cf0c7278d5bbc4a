namespace Nimbril;

/// <content>Goals of levels.</content>
public static partial class Configs
{
    /// <summary>What to do for a goal.</summary>
    public static string GetTargetDescription(TargetType targetType) => TextManager.GetText(targetType);
}
