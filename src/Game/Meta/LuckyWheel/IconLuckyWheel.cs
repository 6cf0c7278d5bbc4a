using System;
using Engine;
using Nimbril;

[HomeIcon(HomeSide.Left, 20)]
public sealed class IconLuckyWheel : BaseIconSaga
{
    public static bool IsAvailable => GamePrefs.MaxLevel >= LevelUnlockFunctionScriptableObject.Instance!.LevelUnlockLuckyWheel;

    public override Type PopupType => typeof(ILuckyWheel);

    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.LuckyWheel;

    protected override string? Title => TextManager.GetText(TextID.Title_Lucky_Wheel);

    protected override Sprite? _SpriteIcon => Resources.Load<Sprite>("icons/icon-wheel");

    protected override bool _CanActive => IsAvailable;

    public override void OnClickButton() => OpenPopup<ILuckyWheel>();

    protected override void Build(GameObject plate)
        => plate.With<MarkingStepTutorial>(static mark => mark.StepID = TutorialStepID.ButtonDailySpin);
}
