using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>The map shows through; on it stand the icons and the button of the newest level.</summary>
[MenuPage(MainPanelID.SelectLevel, 30)]
internal sealed class MapPage : MenuPage
{
    /// <summary>At least, for a <see cref="WideFrame"/> whose parts stand at both sides of the road.</summary>
    public const float WideWidth = 2120;

    public override string Icon => "icons/icon-map";

    public override TextID Title => TextID.Text_Tab_Map;

    public override void Build(GameObject page)
    {
        var button = page.Button("PlayButton", ColorType.Green, TextID.Blank_Text, Play, 48)
            .Sized(330, 108).Placed(
                static button => button.Anchored(Anchor.Bottom, 0, BottomMargin + 16),
                static button => button.Anchored(Anchor.BottomRight, -24, 24));
        PanelHelper.SetText(button.GetComponent<SetButtonIconText>()!.TextButton,
            Saga.IsInfinityActive ? TextID.InfinityLevel : TextID.Title_Level, int.Min(GamePrefs.MaxLevel, Configs.MAX_LEVEL));
        button.Collects(ItemType.Joker, ItemType.Clown, ItemType.PoliceCar, ItemType.ChangeCar, ItemType.Jackpot);
        button.RectChild("Garage").Sized(84, 84).Hidden().With<UnlockGarage>().AddComponent<UnlockFunctionBehaviour>()
            .Build(content: null, UIFactory.GetUnlockIcon(UnlockFunctionType.Garage), hideOnJumpComplete: true);
        PanelHelper.GetSagaIcon(page.transform, autoSpaw: true);
    }

    public override void OnEnterKey() => Play();

    public override void OnPressedAgain() => PanelHelper.MainSaga?.GoToMaxLevel();

    private static void Play() => PanelHelper.MainSaga?.SelectNewestLevel();
}
