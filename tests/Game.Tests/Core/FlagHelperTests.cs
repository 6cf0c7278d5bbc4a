using Nimbril;
using Xunit;

namespace Game.Tests.Core;

public sealed class FlagHelperTests
{
    [Theory]
    [InlineData(0, "", "")]
    [InlineData(1, "1", "1")]
    [InlineData(5, "1, 3", "3 (-2)")]
    [InlineData(7, "1, 2, 3", "3")]
    [InlineData(8, "4", "4 (-1|2|3)")]
    [InlineData(1 << 30 | 1, "1, 31", "31 (-2|3|4|5|6|7|8|9|10|11|12|13|14|15|16|17|18|19|20|21|22|23|24|25|26|27|28|29|30)")]
    public void Logs_count_bits_from_one(int flags, string on, string highest)
    {
        Assert.Equal(on, FlagHelper.GetOnBits(flags));
        Assert.Equal(highest, FlagHelper.GetMaxBitAndOffBits(flags));
    }

    [Theory]
    [InlineData(7, 3, true)]
    [InlineData(15, 3, false)]
    [InlineData(5, 3, false)]
    [InlineData(0, 0, true)]
    public void All_on_means_these_and_no_other(int flags, int bits, bool expected)
        => Assert.Equal(expected, FlagHelper.IsOnAll(flags, bits));

    [Theory]
    [InlineData(-1)]
    [InlineData(63)]
    public void A_number_without_a_bit_is_none(int bit)
    {
        Assert.Equal(5, FlagHelper.Add(5, bit));
        Assert.Equal(5, FlagHelper.Remove(5, bit));
        Assert.False(FlagHelper.IsOn(-1L >>> 1, bit));
    }

    [Fact]
    public void Later_functions_need_the_long_set()
    {
        var unlocked = FlagHelper.SetFunctionUnlocked(0, UnlockFunctionType.ParkingJam, true);
        Assert.Equal(1L << 34, unlocked);
        Assert.True(FlagHelper.IsFunctionUnlocked(unlocked, UnlockFunctionType.ParkingJam));
        Assert.Equal(0, FlagHelper.SetFunctionUnlocked(unlocked, UnlockFunctionType.ParkingJam, false));
    }

    [Fact]
    public void Members_name_the_bits_in_the_order_of_their_values()
        => Assert.Equal("Red | Blue", FlagHelper.GetFlagsString<Colour>(5));

    private enum Colour
    {
        Blue = 9,
        Red = 1,
        Green = 4,
    }
}
