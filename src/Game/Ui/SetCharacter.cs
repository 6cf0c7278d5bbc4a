using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;

public interface ISetCharacter
{
    /// <summary>Puts the figure under the parent, in that mood.</summary>
    void SetCharacterStatus(Transform parent, CharacterAnimation status);

    void SetColor(Color color);

    void SetScale(float scale);

    /// <param name="isLeft">It stands on the left and looks as it is drawn; else it is mirrored.</param>
    void Flip(bool isLeft);
}

/// <summary>A figure that breathes a little and wears its mood on its face.</summary>
public class SetCharacter : Component, ISetCharacter
{
    protected const string Body = "Figure";

    private static readonly Clip _breathing = new("Breathing", loops: true)
    {
        { Body, ClipProperty.ScaleY, "0:1 1.1:1.018 2.2:1" },
        { Body, ClipProperty.Angle, "0:-0.8 1.1:0.8 2.2:-0.8" },
    };

    private static readonly Clip _jumping = CreateJumping("Jumping");

    protected static Clip CreateJumping(string name) => new(name, loops: true)
    {
        { Body, ClipProperty.Y, "0:0 0.18:34 0.36:0 0.9:0" },
        { Body, ClipProperty.ScaleY, "0:0.95 0.1:1.04 0.3:1.03 0.38:0.95 0.5:1 0.8:1 0.9:0.95" },
        { Body, ClipProperty.Angle, "0:0 0.18:-2.5 0.36:0 0.9:0" },
    };

    private Image _picture = null!;

    public Sprite? Picture { set => _picture.Sprite = value; }

    /// <summary>The name of the character's drawings; counts from the next mood on.</summary>
    public string Who { get; set; } = "warden";

    public CharacterAnimation Mood { get; private set; }

    protected virtual Clip[] Clips => [_breathing, _jumping];

    protected virtual string GetClipName(CharacterAnimation mood) => mood == CharacterAnimation.Win ? _jumping.Name : _breathing.Name;

    public void Build(CharacterAnimation mood)
    {
        Mood = mood;
        var figure = gameObject.RectChild(Body).Image(GetPicture(mood)).Stretched().Pivoted(Anchor.Bottom);
        _picture = figure.GetComponent<Image>()!;
        _picture.RaycastTarget = false;
        gameObject.With<Animator>(animator =>
        {
            animator.IsUnscaled = true;
            // The first one plays.
            animator.Clips.AddRange(Clips.OrderBy(clip => clip.Name != GetClipName(mood)));
        });
    }

    public void SetCharacterStatus(Transform parent, CharacterAnimation status)
    {
        transform.SetParent(parent, worldPositionStays: false);
        (Mood, _picture.Sprite) = (status, GetPicture(status));
        GetComponent<Animator>()!.Play(GetClipName(status));
    }

    public void SetColor(Color color) => _picture.Color = color;

    public virtual void SetScale(float scale)
        => transform.LocalScale = new Vector3(float.CopySign(scale, transform.LocalScale.X), scale, 1);

    public virtual void Flip(bool isLeft)
        => transform.LocalScale = transform.LocalScale with { X = float.CopySign(transform.LocalScale.X, isLeft ? 1 : -1) };

    private Sprite? GetPicture(CharacterAnimation mood) => Resources.Load<Sprite>($"people/{Who}-" + mood switch
    {
        CharacterAnimation.Happy => "happy",
        CharacterAnimation.Sad => "sad",
        CharacterAnimation.Win => "winning",
        _ => "normal",
    });
}
