using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

/// <summary>
/// Looks at the data folder after every frame of a ceremony, as a kill would leave it, and starts a new game on each state
/// that it has seen.
/// </summary>
public sealed class InterruptedPrizeTests() : PrizeTest(
    ("config/LuckyWheel.csv", "Turn,Item\n1,Coin|10\n"), ("config/PaidLuckyWheel.csv", "Turn,Item\n1,Coin|10\n"),
    ("config/LuckyCard.csv", "Item,Ratio,FreeRatio,RatioBonus,FreeRatioBonus\n" + string.Concat(Enumerable.Repeat("Coin|7,1,1,0,0\n", 9))))
{
    private const string Untouched = "100 coins, 20 stars";

    private static string State => $"{GamePrefs.Coins} coins, {GamePrefs.ChestStars} stars" + (GamePrefs.HasFreeSpin() ? "" : ", spun")
        + (GamePrefs.HasVideoLuckyCard() ? "" : ", picked") + (DailyCalendar.IsTodayClaimed ? ", claimed" : "");

    [Theory]
    [InlineData("IconLuckyWheel", "CoinButton", "50 coins, 20 stars")]
    [InlineData("IconLuckyWheel", "FreeButton", "110 coins, 20 stars, spun")]
    [InlineData("IconLuckyCard", "CoinButton", "47 coins, 20 stars")]
    [InlineData("IconLuckyCard", "FreeButton", "107 coins, 20 stars, picked")]
    [InlineData("IconDailyReward", "ClaimButton", "115 coins, 20 stars, claimed")]
    [InlineData(null, "StarChest", "130 coins, 0 stars")]
    public void A_prize_is_there_exactly_once_whenever_the_game_is_killed(string? icon, string button, string paid)
    {
        (GamePrefs.ChestStars, GamePrefs.FirstDrawLuckyCard) = (20, true);
        PanelHelper.SetActiveSagaIcon(typeof(IDailyReward), true);
        Step();
        if (icon is not null)
            TapHome(icon);
        PanelReward.SaveWithOlderGame();
        List<Dictionary<string, byte[]>> states = [ReadFiles()];
        Tap(Find(icon is null ? HomePanel.gameObject : OpenPopups.Last().gameObject, button));
        for (var frame = 0; frame < 330; frame++)
        {
            var files = ReadFiles();
            if (files.Any(file => !file.Value.SequenceEqual(states[^1].GetValueOrDefault(file.Key) ?? [])))
                states.Add(files);
            if (frame == 150 && icon == "IconLuckyCard")
                TapPart<ILuckyCard>("Card3");
            if (frame % 30 == 29)
                Host.Input.Press(Key.Enter);
            Step(1 / 30.0);
        }
        Assert.Contains(Game.LogLines, static line => line.Text is "Reward ready" or "Chest dropped");
        Assert.Equal(paid, State);
        Game.Dispose();
        states.Add(ReadFiles());
        Assert.Equal([Untouched, paid], states.Select(Restart).Distinct());
    }

    private IEnumerable<string> SavedFiles => Directory.EnumerateFiles(Host.Folders.Data, "*", SearchOption.AllDirectories);

    private Dictionary<string, byte[]> ReadFiles()
    {
        // A file may be replaced while the folder is read.
        try
        {
            return SavedFiles.Where(static path => !path.EndsWith(".jsonl", StringComparison.Ordinal))
                .ToDictionary(path => path, File.ReadAllBytes);
        }
        catch (IOException)
        {
            return ReadFiles();
        }
    }

    private string Restart(Dictionary<string, byte[]> files)
    {
        SavedFiles.ToList().ForEach(File.Delete);
        foreach (var (path, bytes) in files)
            File.WriteAllBytes(path, bytes);
        using var next = new Engine.Game(Host, new TypeCatalog(typeof(Manager).Assembly));
        next.Scenes.Load(Scenes.Loading);
        for (var frame = 0; frame < 600 && !MainMenu.Active; frame++)
            Host.Step(next, 0.05);
        return State;
    }
}
