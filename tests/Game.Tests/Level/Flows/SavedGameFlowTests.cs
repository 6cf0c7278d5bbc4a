using System.IO;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Level;

public sealed class SavedGameFlowTests : LevelFlowTest
{
    [Fact]
    public void A_saved_game_that_is_locked_at_the_start_is_left_alone_and_the_player_is_told()
    {
        WinAtOnce();
        var folder = FileHelper.GetPath(UserData.GetFolderName(UserData.UserID));
        Game.Dispose();
        var before = Describe(folder);

        var locks = Directory.GetFiles(folder)
            .Select(static file => File.Open(file, FileMode.Open, FileAccess.Read, FileShare.None)).ToList();
        using (var locked = Start())
        {
            Assert.True(PanelHelper.IsOpen<IPopupConfirmOption>());
            locks.ForEach(static file => file.Dispose());
            GamePrefs.Coins++;
            Host.Run(locked, 6);
        }
        Assert.Equal(before, Describe(folder));

        using (Start())
            Assert.Equal((2, false), (GamePrefs.MaxLevel, PanelHelper.IsOpen<IPopupConfirmOption>()));
    }

    private static string[] Describe(string folder)
        => [.. Directory.GetFiles(folder).Order().Select(static file => $"{file} {File.ReadAllText(file)}")];

    private Engine.Game Start()
    {
        var game = new Engine.Game(Host, new TypeCatalog(typeof(Manager).Assembly));
        game.Scenes.Load(Scenes.Loading);
        Host.Run(game, 3);
        return game;
    }
}
