using Engine;

namespace Nimbril;

/// <summary>The art of the dice event at Thanksgiving. Nothing loads it by itself; until then every getter gives null.</summary>
public sealed class ThanksgivingAssetBundle : BaseAssetBundle<ThanksgivingAssetBundle>
{
    private readonly GameObject? _popupRollnWin = null;
    private readonly GameObject? _sagaRollnWin = null;
    private readonly Material? _effectSmoke = null;
    private readonly Sprite? _sagaIcon = null;
    private readonly Sprite? _unlockIcon = null;
    private readonly Sprite? _collectIcon = null;
    private readonly Sprite? _diceIcon = null;
    private readonly Sprite? _boardButtonRoll = null;
    private readonly AudioClip? _backgroundMusic = null;
    private readonly Sprite? _sagaIconBlackFriday = null;
    private readonly Sprite? _sagaIconBlackFridayTag = null;
    private readonly Sprite? _unlockIconBlackFriday = null;
    private readonly Sprite? _boardBlackFriday = null;
    private readonly Sprite? _boardTitleBlackFriday = null;
    private readonly Sprite? _boardBottomBlackFriday = null;
    private Sprite?[]? _turkeys;
    private Sprite?[]? _dicePoints;

    public static GameObject? PopupRollnWin => Instance?._popupRollnWin;
    public static GameObject? SagaRollnWin => Instance?._sagaRollnWin;
    public static Material? EffectSmoke => Instance?._effectSmoke;
    public static Sprite? SagaIcon => Instance?._sagaIcon;
    public static Sprite? UnlockIcon => Instance?._unlockIcon;
    public static Sprite? CollectIcon => Instance?._collectIcon;
    public static Sprite? DiceIcon => Instance?._diceIcon;
    public static Sprite? BoardButtonRoll => Instance?._boardButtonRoll;
    public static AudioClip? BackgroundMusic => Instance?._backgroundMusic;
    public static Sprite? SagaIconBlackFriday => Instance?._sagaIconBlackFriday;
    public static Sprite? SagaIconBlackFridayTag => Instance?._sagaIconBlackFridayTag;
    public static Sprite? UnlockIconBlackFriday => Instance?._unlockIconBlackFriday;
    public static Sprite? BoardBlackFriday => Instance?._boardBlackFriday;
    public static Sprite? BoardTitleBlackFriday => Instance?._boardTitleBlackFriday;
    public static Sprite? BoardBottomBlackFriday => Instance?._boardBottomBlackFriday;
    public static Sprite?[]? Turkeys { get => Instance?._turkeys; set => Instance?._turkeys = value; }
    public static Sprite?[]? DicePoints { get => Instance?._dicePoints; set => Instance?._dicePoints = value; }

    /// <param name="level">Counts from 1.</param>
    public static Sprite? GetTurkey(int level) => Turkeys.ForceGet(level - 1);

    /// <param name="timeout">In seconds; 0 for none, less for the usual one.</param>
    public static void Load(LoadAssetBundleCallback? callback, float timeout = -1)
        => LoadCoroutine(RemoteConfig.ThanksgivingPath, RemoteConfig.ThanksgivingBundleVersion,
            timeout < 0 ? DefaultTimeout : timeout, callback);
}
