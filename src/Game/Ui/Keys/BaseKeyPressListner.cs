using Engine;

namespace Pellwright;

/// <summary>Clicks the button on its object when its key is pressed.</summary>
public abstract class BaseKeyPressListner : Component, IKeyListener
{
    public virtual void OnKeyPress(Key keyCode)
    {
        if (CanListener(keyCode))
            GetComponent<IButton>()?.OnClickButton();
    }

    protected abstract bool CanListener(Key keyCode);
}

public sealed class BackPressListener : BaseKeyPressListner
{
    protected override bool CanListener(Key keyCode) => keyCode == Key.Escape && gameObject.ActiveSelf;
}

/// <summary>For a close button that may be taken away while the back key still closes its popup.</summary>
public sealed class HiddenBackPressListener : BaseKeyPressListner
{
    public override void OnKeyPress(Key keyCode)
    {
        // A hidden button can't be clicked.
        if (CanListener(keyCode))
            gameObject.GetComponentInParent<IPopupBehaviour>(includeInactive: true)?.CloseViaButton();
    }

    protected override bool CanListener(Key keyCode) => keyCode == Key.Escape && !gameObject.ActiveSelf;
}

public sealed class EnterPressListener : BaseKeyPressListner
{
    public bool NeedControl { get; set; }

    protected override bool CanListener(Key keyCode) => keyCode == Key.Enter && NeedControl == KeyManager.IsControl;
}
