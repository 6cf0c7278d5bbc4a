using System;

namespace Pellwright;

/// <summary>Calls back when it is clicked.</summary>
public class CommonButton : BaseButton, ICommonButton
{
    private Action? _onClick;

    public virtual void AddListener(Action onClick) => _onClick += onClick;

    public virtual void RemoveListener(Action onClick) => _onClick -= onClick;

    protected override void ClickButton() => _onClick?.Invoke();
}
