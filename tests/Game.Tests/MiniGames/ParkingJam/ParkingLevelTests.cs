using System.Linq;
using Nimbril;
using Xunit;

namespace Game.Tests.MiniGames;

public sealed class ParkingLevelTests : ParkingJamTest
{
    [Theory]
    [InlineData("[a:2|2|4,b:3,c:6]", "[a:2|2|4,b:3,c:6,d:3,e:1]")]
    [InlineData("[b:4,e:0.5]", "[a:0|1|2|3|4,b:4,c:10,d:3,e:0.5]")]
    [InlineData("[a:1||x,c:many]", "[a:1|0|0,b:5,c:10,d:3,e:1]")]
    public void What_a_level_lacks_has_a_default(string text, string whole) => Assert.Equal(whole, new ParkingLevelData(text).Serialize());

    [Fact]
    public void The_cars_come_in_threes_and_evenly_for_each_colour()
    {
        var cars = new ParkingLevelData("[a:0|3|1|0,b:5,c:10]").CreateRandomCarColors();
        Assert.Equal([15, 18, 18], cars.CountBy(static color => color).Select(static pair => pair.Value).Order());
        Assert.Equal([EntityColor.Red, EntityColor.Green, EntityColor.Yellow], cars.Distinct().Order());
    }

    [Fact]
    public void The_check_names_slips_and_missing_levels()
    {
        var lines = Enumerable.Repeat("[a:0|1,b:3,c:6,d:3,e:1]", 14).ToArray();
        (lines[1], lines[4]) = ("[a:0|5,b:3,c:6,d:3,e:1]", "[a:0|1,b:3,c:6,d:3,e:fast]");
        Assets.Add(ParkingLevelDataController.Path + ".txt", string.Join("\r\n", lines));
        new ParkingJamTableCheck().Run();
        Assert.Equal(["2", "5", "15"], Errors.Select(static error => error.Split(' ')[1]));
    }

    /// <summary>The parking of each car, line by line. The seed is the level, and the player sends a car every 0.9 s at best.</summary>
    [Theory]
    [InlineData(1, "212000121012100212")]
    [InlineData(2, "200220220020202011112110")]
    [InlineData(3, "122020110102111220001021202101221002")]
    [InlineData(4, "013132210310011223200031122032233310")]
    [InlineData(5, "213211020322323010201033223103110013")]
    [InlineData(6, "020133311320112031001200231313300321212300222231")]
    [InlineData(7, "211240004320132122430202321033110222114202244")]
    [InlineData(8, "202424303431403004234441132211332001314200211")]
    [InlineData(9, "012101034121412323233434100240311044442024331042002213402133")]
    [InlineData(10, "434022143114342023130203410012")]
    [InlineData(11, "001321102311033111221112200033100220112300022110321003300133")]
    [InlineData(12, "131331030430323400201134234042212411140224222043042341013104")]
    [InlineData(13, "232302303124414014000301413103212413401021133414030242324224")]
    [InlineData(14, "312304032314121043000243313401142223244012211130301440224430")]
    [InlineData(15, "401333003022232301444332112411024012040001031244112142241321123044212303412004320034413343")]
    public void The_recorded_game_wins(int level, string parkings)
    {
        Load(level);
        for (var move = 0; move < parkings.Length; move++)
        {
            var (lane, parking) = (move % Board.TopCars.Count, parkings[move] - '0');
            var car = Board.TopCars[lane]!;
            Wait(0.5);
            Until(() => car.transform.Position.Y > Board.TunnelPosY && Board.Parkings[parking].EnableToEnter(car));
            Send(lane, parking);
        }
        Until(static () => Jam.Ended);
        Assert.Equal(level + 1, GamePrefs.ParkingJamNextLevel);
        Assert.Empty(Errors);
    }
}
