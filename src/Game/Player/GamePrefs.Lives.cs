using System;
using Engine;

namespace Nimbril;

/// <content>Lives: free ones that refill, extra ones that are used first, and times without limit.</content>
public static partial class GamePrefs
{
    private static readonly PerGame<bool> _isRemovedLife = new();
    private static readonly PerGame<bool> _isRemovedExtraLife = new();

    public static int _FreeLives { get => UserData.FreeLives; set => UserData.FreeLives = value; }
    public static int _ExtraLives { get => UserData.ExtraLives; set => UserData.ExtraLives = value; }

    public static DateTime? FreeLifeNextTime { get => UserData.FreeLifeNextTime; set => UserData.FreeLifeNextTime = value; }
    public static DateTime? UnlimitedLivesEndTime { get => UserData.UnlimitedLivesEndTime; set => UserData.UnlimitedLivesEndTime = value; }

    public static bool LifeUnlocked
        => IsFunctionUnlocked(UnlockFunctionType.UnlockLive)
            || MaxLevel >= LevelUnlockFunctionScriptableObject.Instance?.LevelUnlockLive
            || TotalLives > 0;

    public static int FreeLives
    {
        get
        {
            UpdateFreeLives();
            return _FreeLives;
        }
        set
        {
            _FreeLives = value;
            UpdateFreeLives();
        }
    }

    public static int ExtraLives
    {
        get => _ExtraLives;
        set
        {
            _ExtraLives = value;
            UpdateFreeLives();
        }
    }

    /// <summary>As of the last refill.</summary>
    public static int TotalLives => Math.Max(0, _FreeLives + _ExtraLives);

    public static int Lives
    {
        get
        {
            UpdateFreeLives();
            return TotalLives;
        }
    }

    public static bool HasLife => Lives > 0 || HasUnlimitedLives;

    public static bool FullLives => Lives >= MaxLives || HasUnlimitedLives;

    /// <summary>Negative when there are more than the cap.</summary>
    public static int LivesToFull => MaxLives - Lives;

    public static bool HasUnlimitedLives => UnlimitedLivesEndTime is { } end && !TimeHelper.IsCurrentTimeOver(end);

    /// <summary>Credits the free lives that have fallen due. Extra lives take the place of free ones.</summary>
    public static void UpdateFreeLives()
    {
        if (!LifeUnlocked)
            return;
        var (lives, next) = (_FreeLives, FreeLifeNextTime);
        Refill.Update(ref lives, ref next, MaxLives - Math.Max(0, _ExtraLives), Configs.FreeLifeSeconds);
        (_FreeLives, FreeLifeNextTime) = (lives, next);
    }

    public static void AddFreeLives(int lives, bool broadcastEvent = AddBroadcastEvent)
    {
        FreeLives = _FreeLives + lives;
        Broadcast(EventID.LivesChanged, TotalLives, broadcastEvent);
    }

    public static void AddExtraLives(int lives, bool broadcastEvent = AddBroadcastEvent)
    {
        ExtraLives = _ExtraLives + lives;
        Broadcast(EventID.LivesChanged, TotalLives, broadcastEvent);
    }

    /// <summary>Goes on from the end of the running time without limit, and fills the lives.</summary>
    public static void AddUnlimitedLives(int seconds, bool broadcastEvent = AddBroadcastEvent)
    {
        UnlimitedLivesEndTime = TimeHelper.GetNextDateTime(UnlimitedLivesEndTime, seconds);
        if (LivesToFull > 0)
            AddFreeLives(LivesToFull, true);
        else
            Broadcast(EventID.LivesChanged, TotalLives, broadcastEvent);
    }

    /// <summary>The first time that lives are shown, they are filled up. Later it does nothing.</summary>
    public static void GrantFirstLives()
    {
        if (IsFunctionUnlocked(UnlockFunctionType.UnlockLive))
            return;
        SetFunctionUnlocked(UnlockFunctionType.UnlockLive);
        AddFreeLives(Math.Max(0, LivesToFull));
    }

    /// <summary>
    /// Call it when a level starts, whether it costs a life or not: a life of an earlier, lost level must not come back.
    /// </summary>
    public static void ForgetRemovedLife() => _isRemovedLife.Value = false;

    public static void RemoveLife()
    {
        _isRemovedExtraLife.Value = _ExtraLives > 0;
        _isRemovedLife.Value = _isRemovedExtraLife.Value || FreeLives > 0;
        if (!_isRemovedLife.Value)
            return;
        if (_isRemovedExtraLife.Value)
            ExtraLives = _ExtraLives - 1;
        else
            FreeLives = _FreeLives - 1;
        Messenger.Broadcast(EventID.LivesChanged, TotalLives);
    }

    /// <summary>Gives back the life that <see cref="RemoveLife"/> took, once: winning costs none.</summary>
    public static void RefundLife()
    {
        if (!_isRemovedLife.Value)
            return;
        _isRemovedLife.Value = false;
        var before = TotalLives;
        if (_isRemovedExtraLife.Value)
            ExtraLives = _ExtraLives + 1;
        else if (Lives < MaxLives)
            FreeLives = _FreeLives + 1;
        if (_isRemovedExtraLife.Value || TotalLives != before)
            Messenger.Broadcast(EventID.LivesChanged, TotalLives);
    }
}
