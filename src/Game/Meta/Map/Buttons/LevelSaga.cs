using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Nimbril;

public interface ILevelSaga : ILevel
{
    GameObject ButtonObject { get; }

    void SetLevelData(int level, Vector3 position, bool isLevelUnlock, bool isHard, int star);

    /// <param name="newLevel">It looks locked until the avatar has landed on it.</param>
    void SetLevelData(int level, bool isLevelUnlock, bool isHard, int star, bool newLevel);

    void Unlock();

    /// <summary>Returns the next free order.</summary>
    int SetSortingOrder(int order);

    void SetUnlockItemOrder(int order);
}

/// <summary>A button of the main map: locked or open, with its stars and the feature that its level brings.</summary>
public sealed class LevelSaga : BaseLevelSaga, ILevelSaga, IExhibit
{
    private const float IconWidth = 0.54f;

    private readonly GameObject[] _stars = new GameObject[3];
    private GameObject _starBackground = null!;
    private SortingGroup _unlockItem = null!;
    private SpriteRenderer _iconUnlockItem = null!;
    private bool _hasLevelUnlock;
    private bool _hardLevel;
    private int _star;

    protected override IEnumerable<GameObject> BuildParts(GameObject body)
    {
        _starBackground = body.Child("Stars").With<SortingGroup>();
        for (var i = 0; i < _stars.Length; i++)
        {
            var place = _starBackground.Child("Place").At((i - 1) * 0.32f, i == 1 ? -0.47f : -0.42f).Scaled(0.56f);
            _stars[i] = place.Drawn("icons/icon-star-empty").Child("Star").Drawn("icons/icon-star-full", 1);
        }
        var badge = gameObject.Child("Feature").At(0.56f, 0.44f).Drawn("map/feature-badge").Hidden();
        _unlockItem = badge.AddComponent<SortingGroup>();
        _iconUnlockItem = badge.Child("Icon").At(0.02f, 0.03f).Drawn(null, 1).GetComponent<SpriteRenderer>()!;
        badge.With<EffectRewardRush>();
        return [_starBackground];
    }

    public void SetLevelData(int level, Vector3 position, bool isLevelUnlock, bool isHard, int star)
    {
        transform.LocalPosition = position;
        SetLevelData(level, isLevelUnlock, isHard, star, newLevel: false);
    }

    public void SetLevelData(int level, bool isLevelUnlock, bool isHard, int star, bool newLevel)
    {
        TellChange(level);
        (_CanPlay, Level, _star, _hardLevel) = (isLevelUnlock, level, star, isHard);
        SetLevelState(isLevelUnlock && !newLevel);
        _hasLevelUnlock = LevelUnlockFunctionScriptableObject.Instance!.HasUnlockFunction(level, out Sprite? icon);
        _unlockItem.gameObject.SetActive(_hasLevelUnlock && level != GamePrefs.MaxLevel);
        _iconUnlockItem.Sprite = icon;
        _iconUnlockItem.gameObject.Scaled(IconWidth / (icon?.Size.X ?? 1));
    }

    public override void Unlock() => SetLevelState(isUnlock: true);

    public void SetUnlockItemOrder(int order) => _unlockItem.SortingOrder = order;

    protected override void SelectLevel()
    {
        if (_CanPlay)
            base.SelectLevel();
        else if (_hasLevelUnlock)
            PanelHelper.OnShowNoticeFormat(TextID.Level_Locked_Format, Level);
    }

    private void SetStars(int star)
    {
        for (var i = 0; i < _stars.Length; i++)
            _stars[i].SetActive(i < star);
    }

    private void SetLevelState(bool isUnlock)
    {
        _starBackground.SetActive(isUnlock);
        SetStars(isUnlock ? _star : 0);
        SetColor((isUnlock, _hardLevel) switch
        {
            (true, true) => ColorType.Red,
            (true, false) => ColorType.Blue,
            (false, true) => ColorType.Gray2,
            (false, false) => ColorType.Gray,
        });
    }

    public void Exhibit()
    {
        SetLevelData(12, isLevelUnlock: true, isHard: false, 2, newLevel: false);
        SetSortingOrder(0);
    }
}

[Template(Path)]
internal sealed class LevelSagaTemplate : Template
{
    public const string Path = "Map/LevelButton";

    public override void Build(GameObject root) => root.AddComponent<LevelSaga>().Build();
}
