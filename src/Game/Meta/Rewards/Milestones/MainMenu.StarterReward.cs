namespace Nimbril;

/// <content>The track of rewards for stars.</content>
public sealed partial class MainMenu
{
    /// <summary>Its last step that is open. Only the first ever is.</summary>
    public static int GetIndexUnlock() => 0;
}
