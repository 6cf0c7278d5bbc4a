using Engine;
using Pellwright;

namespace Nimbril;

public interface IZoneGate
{
    /// <param name="isActive">There are no more levels behind it, and so no reward.</param>
    void SetOutOfLevel(bool isActive);
}

/// <summary>The boom across the road in front of the first closed zone, with the gift for reaching it.</summary>
public sealed class ZoneGate : SetActivableObject, IZoneGate
{
    private GameObject _rewardObject = null!;
    private GameObject _comingsoonObject = null!;
    private Transform _viewRewardPosition = null!;
    private bool _outOfLevel;

    /// <summary>Returns the boom, which turns about its hinge.</summary>
    internal static GameObject AddPosts(GameObject gate)
    {
        var boom = gate.Child("Boom").Drawn("map/gate-boom", 1).At(-0.86f, 0.2f);
        gate.Child("Posts").Drawn("map/gate", 2).At(-0.5f, 0.45f);
        return boom;
    }

    public void Build()
    {
        AddPosts(gameObject.Child("Gate").Tappable(2.6f, 1.5f, TapOnGate));

        _rewardObject = gameObject.Child("Gift").At(1.85f, 0.25f, 1).Tappable(1.2f, 1.2f, TapOnGiftBox);
        var box = _rewardObject.Child("Box").Drawn("map/gift", 3);
        _rewardObject.With<AnimationItemLevel>(wobble => wobble.Target = box.transform);
        _viewRewardPosition = _rewardObject.Child("Bubble").At(0, 0.6f).transform;

        _comingsoonObject = gameObject.Child("ComingSoon").At(1.65f, 0.55f).Drawn("map/sign", 3).Hidden();
        _comingsoonObject.Child("Text").At(0, 0.24f).Lettered(27, ColorType.Yellow, 4)
            .With<WorldLabel>(static label => label.TextID = TextID.Text_Coming_Soon).GetComponent<WorldText>()!.Width = 1.6f;
        gameObject.With<SortingGroup>().Ordered(gameObject);
    }

    public void SetOutOfLevel(bool isActive)
    {
        _outOfLevel = isActive;
        _rewardObject.SetActive(!isActive);
        _comingsoonObject.SetActive(isActive);
    }

    public void TapOnGate()
    {
        if (!_outOfLevel && PanelHelper.MainSaga is { } map)
            PanelHelper.OnShowNoticeFormat(TextID.Message_Zone_Locked, map.GetLastLevel(GamePrefs.MaxLevel));
    }

    public void TapOnGiftBox() => PanelHelper.GetMainMenu()?.OnViewReward(_viewRewardPosition.Position);
}

[Template(Path)]
internal sealed class ZoneGateTemplate : Template
{
    public const string Path = "Map/ZoneGate";

    public override void Build(GameObject root) => root.AddComponent<ZoneGate>().Build();
}
