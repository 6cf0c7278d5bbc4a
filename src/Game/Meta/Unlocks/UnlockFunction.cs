using Nimbril;
using Pellwright;

/// <summary>An object on the home screen that stands for a feature.</summary>
public interface IUnlockFunction
{
    UnlockFunctionType UnlockFunctionType { get; }

    /// <summary>Returns whether the object is to be seen.</summary>
    bool SetUnlock(bool isUnlocked);

    /// <summary>The feature has just been announced; its icon is about to fly here.</summary>
    void Unlock();

    /// <summary>The icon has landed. False when this object calls <see cref="MainMenu.RecheckUnlock"/> itself, later.</summary>
    bool MoveTargetComplete();

    /// <summary>The animation is over.</summary>
    void FinishUnlock();
}

public abstract class UnlockFunction : SetActivableObject, IUnlockFunction, ITakeButtonClick
{
    public abstract UnlockFunctionType UnlockFunctionType { get; }

    public virtual bool SetUnlock(bool isUnlocked) => isUnlocked;

    public virtual void Unlock() { }

    public virtual bool MoveTargetComplete() => true;

    public virtual void FinishUnlock() { }

    public virtual void OnClickButton() { }

    protected static void OpenPopup<T>(Callback? onClosePanel = null) where T : class => PanelHelper.OpenPopup<T>(onClosePanel);
}

public sealed class UnlockGarage : UnlockFunction
{
    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.Garage;
}
