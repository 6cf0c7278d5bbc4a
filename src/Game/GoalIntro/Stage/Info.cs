using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>
/// The stage of a demonstration: a shade over the level and a small board, on which a script repeats itself until the
/// player dismisses its text.
/// </summary>
public sealed partial class Info : Component
{
    /// <summary>For when the level's queue holds no colour.</summary>
    public const EntityColor DefaultColor = EntityColor.Yellow;

    /// <summary>Snow goes this much later than what stood on it.</summary>
    public const float RemoveSnowDelay = 0.2f;

    private static readonly PerGame<Info?> _instance = new();

    private InfoController? _controller;

    /// <summary>Null while no demonstration shows.</summary>
    public static Info? Instance => _instance.Value.OrNull();

    public static bool Active => Instance is not null;

    public GameObject Background { get; set; } = null!;

    public InfoBoard Board { get; set; } = null!;

    public Transform EffectParent => InfoBoard.Instance.transform;

    /// <summary>Calls back once: when the player has closed it, or at once when there is nothing that can be shown.</summary>
    public static void Play(InfoController? controller, Callback? closeCallback)
    {
        if (controller is null)
            closeCallback?.Invoke();
        else
            TutorialFactory.Instance!.InfoPrefab.Copy(null).GetComponent<Info>()!.Show(controller, closeCallback);
    }

    protected override void OnCreated() => _instance.Value = this;

    protected override void OnFrame() => _controller?.OnFrame();

    protected override void OnRemoved() => _controller?.RemoveQueue();

    private void Show(InfoController controller, Callback? closeCallback)
    {
        _controller = controller;
        TransitionManager.CrossFade();
        if (MainGame.Active)
            Background.GetComponent<InfoShade>()!.Hide(Nimbril.Board.Instance.gameObject);
        controller.Play(this, () =>
        {
            // The callback may start the next demonstration before this one is really gone.
            _instance.Value = null;
            TransitionManager.CrossFade();
            gameObject.SetActive(false);
            gameObject.Destroy();
            closeCallback?.Invoke();
        });
    }

    public GameObject? PlayEffect(GameObject? template, Vector3 position)
    {
        var effect = template.Create(EffectParent, position);
        effect.AddSortingOrder(SortingOrders.InfoStart);
        return effect;
    }

    public void ShowScore(int score, Vector3 position) => ShowScore(score, null, position, isSmall: true);

    public void ShowScore(int score, DoubleColor? color, Vector3 position, bool isSmall)
    {
        color ??= EffectFactory.Instance!.GetScoreColor(EntityColor.None);
        MainGame.ShowScore(EffectParent, score, color.Color1, color.Color2, position, isSmall).ShowAboveInterface();
    }
}
