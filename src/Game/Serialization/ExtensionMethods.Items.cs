namespace Nimbril;

/// <content>Kinds of rewards.</content>
public static partial class ExtensionMethods
{
    /// <summary>Kinds of which two can't be added up to one: their number tells which, not how many.</summary>
    public static bool ExceptionItemType(this ItemType itemType, bool includeUnlimitedLive = false)
        => itemType is ItemType.Level or ItemType.Avatar or ItemType.AvatarBorder or ItemType.MaxLive
            || (includeUnlimitedLive && itemType == ItemType.UnlimitedLive);
}
