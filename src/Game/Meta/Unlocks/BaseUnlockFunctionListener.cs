using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.Actions;
using Pellwright;

/// <summary>Stands beside an <see cref="IUnlockFunction"/> and plays its part when that feature is announced.</summary>
public abstract class BaseUnlockFunctionListener : SetActivableObject
{
    private const float EndAlpha = 0.5f;
    private const float DurationFadeAlpha = 0.2f;

    private IUnlockFunction? _iunlock;

    /// <summary>Darkens the screen while the icon flies.</summary>
    protected Image? imageShadown { get; set; }

    protected IUnlockFunction Function => GetComponent(ref _iunlock, gameObject)!;

    private UnlockFunctionType _unlockFunctionType => Function.UnlockFunctionType;

    protected abstract void SetUnlock(bool isUnlocked);

    protected abstract void Unlock(Vector3 position);

    protected virtual void FinishUnlock() { }

    /// <summary>Call it while building: the object of a locked feature is hidden, so the engine doesn't call its component.</summary>
    protected void Listen()
    {
        var isUnlocked = GamePrefs.IsFunctionUnlocked2(_unlockFunctionType);
        SetUnlock(isUnlocked);
        if (!isUnlocked)
            Messenger.AddListener<UnlockFunctionType, Vector3>(EventID.UnlockFunction, OnUnlocked);
    }

    private void OnUnlocked(UnlockFunctionType type, Vector3 position)
    {
        // Below something hidden the animation would never end.
        if (type != _unlockFunctionType || !this.Exists() || transform.Parent is { gameObject.ActiveInHierarchy: false })
            return;
        MainMenu.HoldAnnouncement();
        Unlock(position);
        imageShadown?.gameObject.SetActive(true);
        imageShadown?.FadeTo(EndAlpha, DurationFadeAlpha, RendererType.Image);
    }

    protected void ResetShadown(bool isCheckNextFunction)
    {
        imageShadown?.FadeTo(0, DurationFadeAlpha, RendererType.Image);
        // What else follows is a popup, and a hasty tap must not open another one under it.
        this.DelayCallFunc(DurationFadeAlpha, isCheckNextFunction ? OnFaded : UserInput.HoldUntil(this, OnFaded));
        if (!isCheckNextFunction)
            return;
        GamePrefs.SetFunctionUnlocked(_unlockFunctionType);
        MainMenu.RecheckUnlock();
    }

    private void OnFaded()
    {
        imageShadown?.gameObject.SetActive(false);
        FinishUnlock();
    }
}
