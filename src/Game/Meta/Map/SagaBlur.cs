using Engine;

namespace Nimbril;

/// <summary>Covers the map with a blurred view of the player's district while another page of the home screen is open.</summary>
public sealed class SagaBlur : Component
{
    private const float Duration = 0.25f;
    private const string FactorName = "_BlurRadius";
    private const float Radius = 9;

    /// <summary>Keeps the picture's rim out of sight, where the blur mixes in what lies beside it on its sheet.</summary>
    private const float Oversize = 1.03f;

    private SpriteRenderer? _blur;
    private float _factor;

    public bool IsFadeIn { get; private set; }

    protected override void OnCreated() => Messenger.AddListener<MainPanelID>(EventID.OpenMainPanel, OnOpenMainPanel);

    protected override void OnRemoved() => Messenger.RemoveListener<MainPanelID>(EventID.OpenMainPanel, OnOpenMainPanel);

    private void OnOpenMainPanel(MainPanelID page) => IsFadeIn = page != MainPanelID.SelectLevel;

    protected override void OnFrame()
    {
        var factor = float.Clamp(_factor + (IsFadeIn ? 1 : -1) * Clock.UnscaledDeltaTime / Duration, 0, 1);
        if (factor == _factor)
            return;
        _factor = factor;
        _blur ??= CreateBlur();
        _blur.gameObject.SetActive(factor > 0);
        _blur.Color = Color.White.WithAlpha(factor);
        _blur.Material.SetNumber(FactorName, Radius * factor);
    }

    private SpriteRenderer CreateBlur()
    {
        var level = int.Min(GamePrefs.MaxLevel, Configs.MAX_LEVEL);
        var blur = gameObject.Child("Blur").Hidden().With<Backdrop>(backdrop
            => (backdrop.Drawing, backdrop.Skin) = UIFactory.GetMainGameBackground(level));
        blur.SetActive(true);
        transform.LocalScale = new(Oversize, Oversize, 1);
        var picture = blur.GetComponent<SpriteRenderer>()!;
        (picture.SortingOrder, picture.Material) = (Saga.SortingOrder + 1, new Material(Shaders.SpriteBlur));
        return picture;
    }
}
