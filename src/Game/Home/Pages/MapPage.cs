using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>The map shows through; on it stand the icons and the button of the newest level.</summary>
[MenuPage(MainPanelID.SelectLevel, 30)]
internal sealed class MapPage : MenuPage
{
    public override string Icon => "icons/icon-house";

    public override TextID Title => TextID.Text_Tab_Map;

    public override void Build(GameObject page)
    {
        var button = page.Button("PlayButton", ColorType.Green, TextID.Blank_Text, Play, 48)
            .Sized(330, 108).Anchored(Anchor.Bottom, 0, BottomMargin + 16).OnEnter();
        button.GetComponent<ISetButtonIconText>()!.SetTextButton(GamePrefs.MaxLevel > Configs.MAX_LEVEL
            ? TextManager.GetText(TextID.InfinityLevel)
            : TextManager.GetText(TextID.Title_Level, GamePrefs.MaxLevel));
        button.RectChild("Garage").Sized(84, 84).Hidden().With<UnlockGarage>().AddComponent<UnlockFunctionBehaviour>()
            .Build(content: null, UIFactory.GetUnlockIcon(UnlockFunctionType.Garage), hideOnJumpComplete: true);
        PanelHelper.GetSagaIcon(page.transform, autoSpaw: true);
    }

    private static void Play()
    {
        GamePrefs.CurrentLevel = GamePrefs.MaxLevel;
        GameController.PlayCurrentLevel();
    }
}
