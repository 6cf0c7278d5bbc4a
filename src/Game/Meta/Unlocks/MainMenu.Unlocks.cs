namespace Nimbril;

/// <content>Announces the features that the player has reached, one in each visit.</content>
public sealed partial class MainMenu
{
    /// <summary>How many parts of the running announcement are still under way: its popup, its icon, its reward.</summary>
    private int _announcementParts;
    private UnlockFunctionType _announced;
    private Callback? _onAnnounced;

    /// <summary>A feature waits for its announcement.</summary>
    public static bool HasUnlockFunction => FindUnlockFunction(out _);

    private static bool FindUnlockFunction(out UnlockFunctionData feature)
        => LevelUnlockFunctionScriptableObject.Instance!.HasUnlockFunction(GamePrefs.MaxLevel - 1, out feature);

    /// <summary>Announces the first that waits, now or when the map's tab opens again.</summary>
    internal void StartCheckUnlockFunction(Callback done)
    {
        _onAnnounced = done;
        Messenger.AddListener<MainPanelID>(EventID.OpenMainPanel, OnOpenMainPanel);
        CheckUnlockFunction();
    }

    private void OnOpenMainPanel(MainPanelID page)
    {
        if (page == MainPanelID.SelectLevel && _announcementParts == 0)
            CheckUnlockFunction();
    }

    /// <summary>The next announcement waits for one more call of <see cref="RecheckUnlock"/>.</summary>
    internal static void HoldAnnouncement() => Instance?._announcementParts += 1;

    /// <summary>A part of the announcement is over. After the last one the feature is marked.</summary>
    public static void RecheckUnlock()
    {
        if (Instance is not { _announcementParts: > 0 } menu || --menu._announcementParts > 0)
            return;
        GamePrefs.SetFunctionUnlocked(menu._announced);
        menu.CheckUnlockFunction();
    }

    private void CheckUnlockFunction()
    {
        var done = _onAnnounced;
        if (Visit.HasRoom && FindUnlockFunction(out var feature))
        {
            Announce(feature, done);
            return;
        }
        _onAnnounced = null;
        done?.Invoke();
    }

    internal void Announce(UnlockFunctionData feature, Callback? done)
    {
        Interruption.Note();
        (_announced, _onAnnounced) = (feature.unlockFunctionType, done);
        PanelHelper.ShowUnlock(feature);
    }
}
