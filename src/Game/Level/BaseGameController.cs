using Engine;

namespace Nimbril;

/// <summary>The controller of a scene in which one plays. Its delayed calls live as long as the scene.</summary>
public abstract class BaseGameController<T> : SceneBehaviour<T> where T : BaseGameController<T>
{
    private readonly DelayCallManager _delayCallManager = new();

    /// <summary>The player may act.</summary>
    public virtual bool Interactable { get; set; }

    /// <summary>What the player has done may still win or score. If he closes the window now, it comes to its end first.</summary>
    protected virtual bool IsTurnUnderWay => false;

    internal bool HasDelayedCalls => !_delayCallManager.IsEmpty;

    protected override void OnAwake()
    {
        Game.Current.IsUnfinished = () => this.Exists() && IsTurnUnderWay;
        Messenger.AddListener(EventID.SettingRestart, OnRestart);
        Messenger.AddListener(EventID.SettingQuit, OnQuit);
    }

    protected override void OnRemoved()
    {
        base.OnRemoved();
        Messenger.RemoveListener(EventID.SettingRestart, OnRestart);
        Messenger.RemoveListener(EventID.SettingQuit, OnQuit);
    }

    protected abstract void OnRestart();

    protected abstract void OnQuit();

    protected override void OnFrame() => _delayCallManager.OnUpdate();

    /// <summary>Outlives its caller. Without a delay it is called at once.</summary>
    public void DelayCall(float delay, Callback? callback, int repeat = 1) => _delayCallManager.DelayCall(delay, callback, repeat);
}
