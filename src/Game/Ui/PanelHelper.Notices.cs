using Nimbril;

/// <content>Short tips that go away by themselves.</content>
public static partial class PanelHelper
{
    /// <summary>In front of every popup.</summary>
    public static void OnShowNotice(string message) => GetInstance<IPopupNotice>()?.OnShowNotice(message);

    public static void ShowNoticeMessage(TextID message) => OnShowNotice(GetText(message));

    public static void ShowNoticeMessage(TextID2 message) => OnShowNotice(TextManager2.GetText(message));

    public static void ShowNoticeMessage(string message) => OnShowNotice(message);

    /// <summary>It stands over what was tapped, as it doesn't say what opens.</summary>
    public static void ShowUnlockAtLevel(int level)
    {
        OnShowNoticeFormat(TextID.Unlock_At_Level_Format, level);
        GetInstance<IPopupNotice>()?.MoveToPointer();
    }

    public static void OnShowNoticeFormat(TextID format, params object[] values) => OnShowNotice(TextManager.GetText(format, values));
}
