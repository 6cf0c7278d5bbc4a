using Engine;
using Nimbril;

/// <summary>
/// The gate in front of the whole interface and the board: shut, it lets no touch and no key through. It is one switch and
/// counts nothing. It stands in the scene, so a new scene always begins open.
/// </summary>
public sealed partial class UserInput : Component
{
    private static readonly PerGame<UserInput?> _gate = new();
    private static readonly PerGame<bool> _blockOtherButtons = new();

    public static bool Enabled
    {
        get => !_gate.Value.Exists() || !_gate.Value.gameObject.ActiveSelf;
        set
        {
            if (value)
                _gate.Value.OrNull()?.gameObject.SetActive(false);
            else
                (_gate.Value = _gate.Value.OrNull() ?? Create()).gameObject.SetActive(true);
        }
    }

    /// <summary>One button holds the attention and no other reacts.</summary>
    public static bool BlockOtherButtons
    {
        get => _blockOtherButtons.Value;
        set => _blockOtherButtons.Value = value;
    }

    private static UserInput Create()
        => GameObject.CreateRect("Gate").Hidden()
            .With<Canvas>(static canvas => canvas.SortingOrder = SortingOrders.Gate)
            .With<GraphicRaycaster>().With<TouchArea>().With<WindowCover>()
            .AddComponent<UserInput>();
}
