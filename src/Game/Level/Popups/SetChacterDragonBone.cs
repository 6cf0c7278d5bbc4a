using Engine;
using Nimbril;

/// <summary>A figure that acts its mood with its whole body: it cheers, or slumps and sways. It has one size and one side.</summary>
public sealed class SetChacterDragonBone : SetCharacter
{
    private const float Size = 0.8f;

    private static readonly Clip _cheering = CreateJumping(CharacterAnimation.Win.ToAnimationName());

    private static readonly Clip _slumping = new(CharacterAnimation.Sad.ToAnimationName(), loops: true)
    {
        { Body, ClipProperty.ScaleY, "0:1 0.3:0.92 1.2:0.94 1.6:1" },
        { Body, ClipProperty.Angle, "0:0 0.3:3 0.6:-3 0.9:2 1.2:-1 1.6:0" },
    };

    protected override Clip[] Clips => [_cheering, _slumping];

    protected override string GetClipName(CharacterAnimation mood) => mood.ToAnimationName();

    public override void SetScale(float scale) => base.SetScale(Size);

    public override void Flip(bool isLeft) { }
}
