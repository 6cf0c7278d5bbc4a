using Engine;
using Nimbril;

public interface ISetCharacter
{
    /// <summary>Puts the figure under the parent, in that mood.</summary>
    void SetCharacterStatus(Transform parent, CharacterAnimation status);
}

/// <summary>A figure that breathes a little and wears its mood on its face.</summary>
public sealed class SetCharacter : Component, ISetCharacter
{
    private static readonly Clip _breathing = new("Breathing", loops: true)
    {
        { "Figure", ClipProperty.ScaleY, "0:1 1.1:1.018 2.2:1" },
        { "Figure", ClipProperty.Angle, "0:-0.8 1.1:0.8 2.2:-0.8" },
    };

    private static readonly Clip _jumping = new("Jumping", loops: true)
    {
        { "Figure", ClipProperty.Y, "0:0 0.18:34 0.36:0 0.9:0" },
        { "Figure", ClipProperty.ScaleY, "0:0.95 0.1:1.04 0.3:1.03 0.38:0.95 0.5:1 0.8:1 0.9:0.95" },
        { "Figure", ClipProperty.Angle, "0:0 0.18:-2.5 0.36:0 0.9:0" },
    };

    private Image _picture = null!;

    public Sprite? Picture { set => _picture.Sprite = value; }

    /// <summary>The name of the character's drawings; counts from the next mood on.</summary>
    public string Who { get; set; } = "warden";

    public void Build(CharacterAnimation mood)
    {
        var figure = gameObject.RectChild("Figure").Image(GetPicture(mood)).Stretched().Pivoted(Anchor.Bottom);
        _picture = figure.GetComponent<Image>()!;
        _picture.RaycastTarget = false;
        gameObject.With<Animator>(animator =>
        {
            animator.IsUnscaled = true;
            animator.Clips.AddRange(mood == CharacterAnimation.Win ? [_jumping, _breathing] : [_breathing, _jumping]);
        });
    }

    public void SetCharacterStatus(Transform parent, CharacterAnimation status)
    {
        transform.SetParent(parent, worldPositionStays: false);
        _picture.Sprite = GetPicture(status);
        GetComponent<Animator>()!.Play(status == CharacterAnimation.Win ? _jumping.Name : _breathing.Name);
    }

    private Sprite? GetPicture(CharacterAnimation mood) => Resources.Load<Sprite>($"people/{Who}-" + mood switch
    {
        CharacterAnimation.Happy => "happy",
        CharacterAnimation.Sad => "sad",
        CharacterAnimation.Win => "winning",
        _ => "normal",
    });
}
