using Engine;
using Nimbril;
using Pellwright;

/// <summary>Tells of a level before it is played: its stars, its goal, what it brings and who is best at it.</summary>
public abstract partial class LevelInfo : BasePopupHasButton, IBaseLevelInfo
{
    private Callback<int>? _onPlay;
    private int _level;
    private bool _openViaItem;

    protected virtual bool HasWinStreak => false;

    protected virtual bool HasBeginBoosters => false;

    protected override AudioClip? OpenPopupSound => _openViaItem ? base.OpenPopupSound : SoundFactory.NextLevel;

    public void SelectLevel(int level, Callback<int>? onPlay, bool viaItem, bool isRush, Callback? onClose)
    {
        (_level, _onPlay, _openViaItem) = (level, onPlay, viaItem);
        SetTitle(TextID.Title_Level, level);
        // What Play has left standing belongs to another level.
        foreach (var part in GetComponents<LevelInfoPart>())
            part.Clear();
        GetComponent<BeginBoosters>()?.ResetSelectdItems();
        OpenPopup(onClose);
    }

    public override void OnClickButton()
    {
        Messenger.Broadcast(EventID.StartPlayGame);
        Answer(() => _onPlay?.Invoke(_level));
    }

    public override void Exhibit()
    {
        const int Level = 8;
        SelectLevel(Level, null, viaItem: true, isRush: false, null);
        GetComponent<ISetWinStreak>()?.SetStreak(2, 3, 10, Resources.Load<Sprite>("icons/icon-medal-silver"));
        PanelHelper.ShowLevelData(gameObject, LevelData.LoadSaga(Level)!, Level, LevelType.Saga,
            hasRanking: !(HasWinStreak && HasBeginBoosters));
        GetComponent<ISetLevelStar>()!.ShowStar(2);
        GetComponent<ISetExtralLevelInfo>()!.SetUnlockItem(Level);
    }
}

[Popup(typeof(IPopupLevelInfo))]
public sealed class PopupLevelInfo : LevelInfo, IPopupLevelInfo;

[Popup(typeof(IPopupLevelInfoEvent))]
public sealed class PopupLevelInfoEvent : LevelInfo, IPopupLevelInfoEvent
{
    protected override bool HasWinStreak => true;
}

[Popup(typeof(INewLevelInfo))]
public sealed class PopupNewLevelInfo : LevelInfo, INewLevelInfo
{
    protected override bool HasBeginBoosters => true;
}

[Popup(typeof(IPopupNewLevelInfoEvent))]
public sealed class PopupNewLevelInfoEvent : LevelInfo, IPopupNewLevelInfoEvent
{
    protected override bool HasWinStreak => true;

    protected override bool HasBeginBoosters => true;
}
