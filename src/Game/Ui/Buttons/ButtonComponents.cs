using Engine;

namespace Pellwright;

/// <summary>The base of companions of a button: what it can do, looked up once.</summary>
public class ButtonComponents : Component
{
    private IButtonProperties? _ibuttonProperties;
    private IButton? _ibutton;
    private ICommonButton? _icommonButton;
    private ISetButtonIconText? _isetButton;

    protected virtual GameObject _ButtonObject => gameObject;

    public IButtonProperties? _IButtonProperties => Helper.GetComponent(ref _ibuttonProperties, _ButtonObject);

    public IButton? _IButton => Helper.GetComponent(ref _ibutton, _ButtonObject);

    public ICommonButton? _ICommonButton => Helper.GetComponent(ref _icommonButton, _ButtonObject);

    public ISetButtonIconText? _ISetButton => Helper.GetComponent(ref _isetButton, _ButtonObject);
}
