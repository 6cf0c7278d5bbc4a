using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>
/// Covers the window with a drawing, whatever its size. A window that is about square or wider shows the drawing's wide form,
/// which has "-wide" behind its name: the high one would lose its top and bottom, where its things stand.
/// </summary>
internal sealed class Backdrop : Component
{
    /// <summary>Behind the name of a drawing's wide form.</summary>
    public const string WideEnding = "-wide";

    private const float WideRatio = 0.85f;

    private SpriteRenderer _picture = null!;
    private Vector2 _seen;

    private static bool IsWide => Screen.Width > Screen.Height * WideRatio;

    public string Drawing
    {
        get;
        set => (field, _seen) = (value, default);
    } = "";

    /// <summary>Takes the drawing's place.</summary>
    public BackdropSkin? Skin
    {
        get;
        set => (field, _seen) = (value, default);
    }

    protected override void OnCreated()
    {
        _picture = gameObject.AddComponent<SpriteRenderer>();
        _picture.SortingOrder = -100;
        // Asked for now, its many pixels are fetched while the scene is still being set up.
        Choose();
    }

    protected override void OnStarted() => Fit();

    protected override void OnLateFrame() => Fit();

    private void Fit()
    {
        var view = Context.MainCamera?.GetSize() ?? Vector2.Zero;
        if (view == _seen)
            return;
        _seen = view;
        Choose();
        BackgroundFitter.Fit(_picture);
        if (Context.MainCamera?.transform.Position is { } place)
            transform.Position = place with { Z = transform.Position.Z };
    }

    private void Choose() => _picture.Sprite = Skin is null ? Load(Drawing) : IsWide ? Skin.Wide : Skin.Upright;

    /// <summary>In the form that suits the window.</summary>
    public static Sprite? Load(string drawing) => Resources.Load<Sprite>(IsWide ? drawing + WideEnding : drawing);
}

/// <summary>The pictures of a season for a <see cref="Backdrop"/>.</summary>
public sealed record BackdropSkin(Sprite Upright, Sprite Wide);
