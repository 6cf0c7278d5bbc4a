using Engine;
using Nimbril;

public interface ILevelTarget
{
    void OnSetTarget(string targetDes, Sprite? targetIcon);
}

public interface ISetTargetCharacter
{
    void SetCharacter(TargetType targetType);
}

/// <summary>The level's goal, in a picture and a sentence.</summary>
public sealed class SetLevelTarget : Component, ILevelTarget
{
    private Image _imageTarget = null!;

    public UiText Description { get; private set; } = null!;

    public void Build(GameObject board)
    {
        _imageTarget = board.RectChild("Icon").Image(Color.White).Sized(128, 128).Anchored(Anchor.Left, 16, 0).GetComponent<Image>()!;
        _imageTarget.PreservesAspect = true;
        Description = board.RectChild("Description").Stretched(154, 10, 14, 20).Text("", 32, PopupBuilding.Ink, Anchor.Left)
            .GetComponent<UiText>()!;
    }

    public void OnSetTarget(string targetDes, Sprite? targetIcon) => (Description.Text, _imageTarget.Sprite) = (targetDes, targetIcon);
}

/// <summary>Lets the one whose work the goal is look over the popup.</summary>
public sealed class SetTargetCharacter : Component, ISetTargetCharacter
{
    public SetCharacter Character { get; set; } = null!;

    void ISetTargetCharacter.SetCharacter(TargetType targetType) => Character.Picture = UIFactory.GetCharacter(targetType, "normal");
}
