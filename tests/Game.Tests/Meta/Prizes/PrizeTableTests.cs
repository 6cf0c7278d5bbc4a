using System.IO;
using System.Linq;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class PrizeTableTests() : GameTest(withShippedAssets: true)
{
    [Theory]
    [InlineData("LuckyWheel", "Coin|10", "Coin|10")]
    [InlineData("LuckyWheel", "Live|25", "Joker|1")]
    [InlineData("LuckyWheel", "", "Joker|1")]
    [InlineData("OpenChest", "Cion|25", "Coin|15")]
    [InlineData("OpenChest", "Coin|-25", "Coin|15")]
    [InlineData("DailyReward", "", "Coin|15")]
    public void A_table_in_the_data_folder_counts_only_if_every_row_is_a_prize(string table, string cell, string firstPrize)
    {
        var folder = Directory.CreateDirectory($"{Host.Folders.Data}/Resources/config").FullName;
        File.WriteAllText($"{folder}/{table}.csv", "Row,Item\n" + string.Concat(Enumerable.Repeat($"1,{cell}\n", 14)));
        var prize = table switch
        {
            "LuckyWheel" => ReferenceStorage.GetDataFreeSpin(0),
            "OpenChest" => ReferenceStorage.GetDataStarChest(0),
            _ => Configs.GetDailyRewardDatas(0)[0].listItem,
        };
        Assert.Equal(firstPrize, prize[0].ToCSV());
    }
}
