using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Level;

/// <summary>Levels that cannot be loaded.</summary>
public sealed class BrokenLevelFlowTests : LevelFlowTest
{
    [Fact]
    public void A_broken_level_is_named_and_left_out()
    {
        GamePrefs.SetMaxLevel(2);
        Assets.Add("levels/Classic/Levels/2.txt", "[a:29,");
        Game.Scenes.Load(Scenes.MainGame);
        UntilPopup<IPopupConfirm>();
        Assert.Contains(PanelHelper.GetInstance<IPopupConfirm>()!.gameObject.GetComponentsInChildren<UiText>(),
            static text => text.Text == "Can't load level 2!");
        TapPart<IPopupConfirm>("OkButton");
        UntilTurn(3);
        Assert.Equal(2, GamePrefs.MaxLevel);
    }
}
