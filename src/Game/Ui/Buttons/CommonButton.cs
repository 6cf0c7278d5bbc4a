using System;

namespace Pellwright;

/// <summary>Calls back when it is clicked.</summary>
public class CommonButton : BaseButton, ICommonButton
{
    private Action? onClick;

    public virtual void AddListener(Action onClick) => this.onClick += onClick;

    public virtual void RemoveListener(Action onClick) => this.onClick -= onClick;

    protected override void ClickButton() => onClick?.Invoke();
}
