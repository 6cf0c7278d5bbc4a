namespace Nimbril;

/// <content>Goals of levels.</content>
public static partial class Configs
{
    /// <summary>What to do for a goal: as its kind tells, else as the text table does.</summary>
    public static string GetTargetDescription(TargetType targetType)
        => EntityHelper.GetTargetDescription(targetType) is { Length: > 0 } description ? description : TextManager.GetText(targetType);
}
