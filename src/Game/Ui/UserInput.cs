using Engine;
using Nimbril;

/// <summary>
/// The gate in front of the whole interface and the board: shut, it lets no touch and no key through. It is one switch and
/// counts nothing. It stands in the scene, so a new scene always begins open.
/// </summary>
public sealed partial class UserInput : Component
{
    private static readonly PerGame<UserInput?> gate = new();
    private static readonly PerGame<bool> blockOtherButtons = new();

    public static bool Enabled
    {
        get => !gate.Value.Exists() || !gate.Value.gameObject.ActiveSelf;
        set
        {
            if (value)
                gate.Value.OrNull()?.gameObject.SetActive(false);
            else
                (gate.Value = gate.Value.OrNull() ?? Create()).gameObject.SetActive(true);
        }
    }

    /// <summary>One button holds the attention and no other reacts.</summary>
    public static bool BlockOtherButtons
    {
        get => blockOtherButtons.Value;
        set => blockOtherButtons.Value = value;
    }

    private static UserInput Create()
        => GameObject.CreateRect("Gate").Hidden()
            .With<Canvas>(static canvas => canvas.SortingOrder = SortingOrders.Gate)
            .With<GraphicRaycaster>().With<TouchArea>().With<WindowCover>()
            .AddComponent<UserInput>();
}
