using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <content>The level buttons, who stands on them, and what is drawn over what.</content>
public sealed partial class Saga
{
    /// <summary>Of the map as a whole.</summary>
    internal const int SortingOrder = -20;

    private const int FirstButtonOrder = 2;

    private readonly List<SagaAvatar> _sagaAvatars = [];

    /// <summary>Other players who wait under the clouds of a zone that is about to open.</summary>
    private readonly List<SagaAvatar> _avatarOnNewZone = [];
    private ISagaAvatar _userAvatar = null!;
    private IAvatarMover _avatarMover = null!;
    private Callback<int> _onAvatarLevelChanged = null!;
    private GameObject? _parentAvatar;
    private int _levelOrder = FirstButtonOrder;

    /// <summary>Above every button and cloud.</summary>
    private int _highestOrder = 20;

    /// <summary>Where the player's avatar stands.</summary>
    private static int AvatarLevel => Math.Min(IsJumpDue ? MaxLevel - 1 : MaxLevel, Configs.MAX_LEVEL);

    private void CreateUserAvatar()
    {
        var avatar = UIFactory.SagaUserAvatar!.Copy(transform).Hidden();
        (_userAvatar, _avatarMover) = (avatar.GetComponent<ISagaAvatar>()!, avatar.GetComponent<IAvatarMover>()!);
        _onAvatarLevelChanged = _userAvatar.OnChangeLevel;
        RaiseAboveButtons();
    }

    internal void ShowUserAvatar() => _userAvatar.OnShow(force: false);

    private void SetLevelData(ILevel item)
    {
        var (button, level) = ((ILevelSaga)item, item.Level);
        var isUnlocked = level <= MaxLevel;
        var stars = isUnlocked ? GamePrefs.GetStar(level) : 0;
        button.SetLevelData(level, isUnlocked, LevelConfig.IsHardLevel(level), stars, newLevel: level == MaxLevel && IsJumpDue);
        // Until the gate has opened, it stands there, and the next would look out from behind it.
        button.ItemTransform.gameObject.Scaled(HasUnlockZone && level - MaxLevel is 0 or 1 ? 0 : 1);
        _levelOrder = button.SetSortingOrder(FirstButtonOrder);
        SetSortingOrders(_levelOrder + 1);
        SetAvatar(button);
        button.SetUnlockItemOrder(_levelOrder);
        button.OnSelectLevel = _selectLevel;
    }

    private void SetSortingOrders(int lastSortingOrder)
    {
        if (_highestOrder >= lastSortingOrder)
            return;
        _highestOrder = lastSortingOrder;
        RaiseAboveButtons();
    }

    private void RaiseAboveButtons()
    {
        var order = _gateOrders?.SetSortingOrder(_highestOrder) ?? _highestOrder;
        var above = order;
        foreach (var avatar in _sagaAvatars)
            above = avatar.GetComponent<ISetSortingOrders>()!.SetSortingOrder(order);
        order = _cloudUnlockZone?.GetComponent<ISetSortingOrders>()!.SetSortingOrder(above) ?? above;
        _userAvatar.GetComponent<ISetSortingOrders>()!.SetSortingOrder(order);
    }

    private void SetAvatar(ILevel button)
    {
        if (!IsInfinityActive && button.Level == AvatarLevel)
        {
            SetAvatarTarget(button);
        }
        else if (MainMenu.HasOtherAvatar(button.Level, out var index))
        {
            var avatar = GetAvatar();
            var isActive = !HasUnlockZone || button.Level < MaxLevel;
            avatar.SetAvatar(button.ItemTransform.Position, UIFactory.GetAvatar(index), button.Level, isActive);
            button.OnChanged = avatar.OnChangeLevel;
            if (!isActive)
                _avatarOnNewZone.Add(avatar);
        }
    }

    private void SetAvatarTarget(ILevel button)
    {
        _userAvatar.SetPosition(button.ItemTransform.Position, button.Level);
        button.OnChanged = _onAvatarLevelChanged;
        _avatarMover.SetTarget(button);
    }

    /// <summary>For another player; one that is free, if there is one.</summary>
    private SagaAvatar GetAvatar()
    {
        if (_sagaAvatars.Find(static avatar => !avatar.activeSelf) is { } free)
            return free;
        _parentAvatar ??= gameObject.Child("Avatars");
        _sagaAvatars.Add(Resources.Load<GameObject>(OtherAvatarTemplate.Path)!.Copy(_parentAvatar.transform).GetComponent<SagaAvatar>()!);
        RaiseAboveButtons();
        return _sagaAvatars[^1];
    }

    private void ActiveOtherAvatars()
    {
        foreach (var avatar in _avatarOnNewZone)
            avatar.OnShow(force: false);
        _avatarOnNewZone.Clear();
    }
}
