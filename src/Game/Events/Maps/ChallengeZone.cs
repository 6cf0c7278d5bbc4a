using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril.Actions;
using Pellwright;

namespace Nimbril;

public interface IChallengeZone
{
    int IndexZone { get; }

    /// <summary>Puts its buttons in front of those in the list, and returns the next free order.</summary>
    int InitLevels(
        EventScenery scenery, IChallengeZoneBehaviour behaviour, List<IChallengeLevel> levels, int indexZone, Callback<int> onSelectLevel,
        int order);

    void SetClaimed(bool isClaimed);

    /// <summary>The tick springs onto the chest.</summary>
    void OnClaimReward();
}

/// <summary>One stage of an event's map: its buttons, and the chest with its present.</summary>
public sealed class ChallengeZone : Component, IChallengeZone
{
    private const float BubbleHeight = 0.6f;

    /// <summary>A chest farther from the middle than this has its bubble turned inwards.</summary>
    private const float MiddleWidth = 1;

    private IChallengeZoneBehaviour _behaviour = null!;
    private GameObject _chestObject = null!;
    private GameObject _tickIcon = null!;

    public int IndexZone { get; private set; }

    public int InitLevels(
        EventScenery scenery, IChallengeZoneBehaviour behaviour, List<IChallengeLevel> levels, int indexZone, Callback<int> onSelectLevel,
        int order)
    {
        (_behaviour, IndexZone) = (behaviour, indexZone);
        for (var level = behaviour.LevelPerZone * (indexZone + 1); level > behaviour.LevelPerZone * indexZone; level--)
        {
            var button = UIFactory.LevelChallenge!.Copy(transform).GetComponent<IChallengeLevel>()!;
            order = button.SetData(level, scenery.Look.Layout.Positions[level - 1], onSelectLevel, order);
            levels.Insert(0, button);
        }
        var place = scenery.Chests[indexZone];
        _chestObject = gameObject.Child($"Chest{indexZone + 1}").At(place.X, place.Y).Tappable(1.3f, 1.3f, ClickViewReward);
        _chestObject.Child("Icon").Drawn(null, order++).With<EffectRewardRush>(static pulse => pulse.ScaleUp = 1.12f)
            .GetComponent<SpriteRenderer>()!.Sprite = behaviour.GetChestIcon(indexZone);
        _tickIcon = _chestObject.Child("Tick").At(0.42f, -0.36f).Drawn("ui/badge-tick", order++).Hidden();
        return order;
    }

    public void SetClaimed(bool isClaimed) => _tickIcon.Scaled(1).SetActive(isClaimed);

    public void OnClaimReward()
    {
        _tickIcon.Scaled(0).SetActive(true);
        _tickIcon.ScaleTo(1, 0.3f, EaseType.BackOut);
    }

    public void ClickViewReward()
    {
        var place = _chestObject.transform.Position + new Vector3(0, BubbleHeight, 0);
        var side = place.X < -MiddleWidth ? ViewRewardLocation.Left
            : place.X > MiddleWidth ? ViewRewardLocation.Right
            : ViewRewardLocation.Center;
        _behaviour.BaseSagaPopup?.OnViewReward(place, IndexZone, side);
    }
}
