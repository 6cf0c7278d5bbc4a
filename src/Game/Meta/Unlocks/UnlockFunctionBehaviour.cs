using System;
using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.Actions;

/// <summary>The icon of an announced feature jumps from the popup to this object.</summary>
public class UnlockFunctionBehaviour : BaseUnlockFunctionListener
{
    private const float JumpPowerFactor = 2;
    private const float DurationJump = 0.8f;
    private const float DurationScale = 0.2f;
    private const float DelayMoveTarget = 0.2f;
    private const float DelayFinishMoveTarget = 0.3f;

    /// <summary>About as large as on the popup.</summary>
    private const float StartScale = 1.9f;

    private GameObject? _contentItem;
    private GameObject _targetJumpUnlockIcon = null!;
    private bool _hideOnJumpComplete;

    protected Image FlyingIcon => _targetJumpUnlockIcon.GetComponent<Image>()!;

    /// <summary>Call it when the object has its size and its <see cref="IUnlockFunction"/>.</summary>
    /// <param name="content">Hidden while the icon flies.</param>
    /// <param name="hideOnJumpComplete">The icon shrinks away, for an object that doesn't show it itself.</param>
    public void Build(GameObject? content, Sprite? icon, bool hideOnJumpComplete)
    {
        (_contentItem, _hideOnJumpComplete) = (content, hideOnJumpComplete);
        // A canvas of its own lifts it out of a scrolling column and over the rest of the home screen.
        var above = gameObject.RectChild("Unlock").With<Canvas>(static canvas
            => (canvas.OverridesSorting, canvas.SortingOrder) = (true, SortingOrders.SortingOrderButtonTutorial))
            .With<CanvasGroup>(static group => group.IgnoresParent = true);
        imageShadown = above.RectChild("Shadow").Hidden().Image(PopupBuilding.ShadeBlue.WithAlpha(0))
            .With<WindowCover>().GetComponent<Image>();
        _targetJumpUnlockIcon = above.RectChild("FlyingIcon").Sized(84, 84).Image(icon);
        FlyingIcon.PreservesAspect = true;
        Listen();
    }

    protected override void SetUnlock(bool isUnlocked)
    {
        _targetJumpUnlockIcon.SetActive(false);
        gameObject.SetActive(Function.SetUnlock(isUnlocked));
    }

    protected override void Unlock(Vector3 position)
    {
        Function.Unlock();
        _contentItem?.SetActive(false);
        gameObject.SetActive(true);
        var then = UserInput.HoldUntil(this, () => ResetShadown(Function.MoveTargetComplete()));
        this.DelayCallFunc(DelayMoveTarget, () =>
        {
            _targetJumpUnlockIcon.transform.Position = position;
            _targetJumpUnlockIcon.Scaled(StartScale).SetActive(true);
            MoveTarget(then);
        });
    }

    private void MoveTarget(Callback then)
    {
        var icon = _targetJumpUnlockIcon.transform;
        var start = icon.LocalPosition;
        var height = Math.Abs(start.Y) / JumpPowerFactor;
        icon.ScaleTo(1, DurationScale);
        var jump = CallFuncFloat.Create(LerpFloatController.Create(0, 1, DurationJump),
            t => icon.LocalPosition = start * (1 - t) + new Vector3(0, 4 * height * t * (1 - t), 0));
        icon.PlayAction(Sequence.Create(jump, () => OnLanded(then)));
    }

    private void OnLanded(Callback then)
    {
        SoundManager.PlaySound(SoundFactory.CollectTarget);
        EffectFactory.Instance?.EffectMoveToTarget?.Copy(transform).Scaled(Sprite.DefaultPixelsPerUnit)
            .ShowAboveInterface(1);
        _contentItem?.SetActive(true);
        if (_hideOnJumpComplete)
            _targetJumpUnlockIcon.ScaleTo(0, DurationJump / 3, () => _targetJumpUnlockIcon.SetActive(false));
        else
            _targetJumpUnlockIcon.SetActive(false);
        this.DelayCallFunc(DelayFinishMoveTarget, then);
    }

    protected override void FinishUnlock() => Function.FinishUnlock();
}
