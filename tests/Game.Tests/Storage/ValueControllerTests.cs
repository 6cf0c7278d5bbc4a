using System;
using System.Linq;
using Nimbril;
using Xunit;

namespace Game.Tests.Storage;

public sealed class ValueControllerTests : GameTest
{
    [Theory]
    [InlineData("[4,x,6]", "4 1 6 1")]
    [InlineData("", "1 1 1 1")]
    public void A_list_answers_beyond_its_end(string text, string values)
    {
        var dict = new LocalDictionary();
        dict.SetString("k", text);
        var list = new IntArrayController2("k", 1);
        list.ReadLocal(dict);
        Assert.Equal(values, string.Join(' ', Enumerable.Range(0, 4).Select(list.GetValue)));
        list.SetValue(3, 7);
        Assert.Equal(text.Length > 0 ? "[4,1,6,7]" : "[0,0,0,7]", list.Serialize());
        Assert.True(list.Dirty);
    }

    [Fact]
    public void A_fixed_list_takes_its_numbers_from_the_settings()
    {
        var list = new LatestIntArrayController2("k", () => [1, 2, 3]);
        list.ReadLocal(new LocalDictionary());
        list.SetValue(5, 9);
        Assert.Equal((0, "1|2|3"), (list.GetValue(5), list.Serialize()));
        list.SetValues("", isForce: false);
        Assert.False(list.Dirty);
        list.SetValue(1, 9);
        Assert.Equal((true, "1|9|3"), (list.Dirty, list.Serialize()));
        list.SetDefault();
        Assert.Equal(2, list.GetValue(1));
    }

    [Fact]
    public void A_value_that_stays_the_same_is_no_change()
    {
        var number = new FloatController2("f");
        number.ForceSetValue(100);
        number.Value = 100.00005f;
        var map = new DictIntIntController2("m");
        map.SetValues("1_5_1_2", isForce: true);
        map.SetValue(1, 7);
        map.Remove(2);
        Assert.False(number.Dirty || map.Dirty);
        map.Clear();
        Assert.True(map.Dirty && map.Dict.Count == 0);
    }

    [Fact]
    public void Bits_are_set_by_their_number()
    {
        var flags = new LongFlagsController("f");
        flags.SetBitOn(40, true);
        flags.SetBitOn(-1, true);
        Assert.Equal((1L << 40, true, false), (flags.Value, flags.IsBitOn(40), flags.IsBitOn(-1)));
        Assert.Equal(7, SyncFuncs2.Flags(5, 2));
    }

    [Theory]
    [InlineData("", "Ada", true, "Ada", "Ada")]
    [InlineData("1|2|3", "9|8", false, "1|2|3", "9|8")]
    [InlineData("1|2", "9|8", true, "1|2", "1|2")]
    [InlineData("1|2", "9|8", false, "9|8", "9|8")]
    public void Texts_merge(string local, string cloud, bool isLocalLater, string longer, string latest)
    {
        SyncFuncs2.LocalLater = isLocalLater;
        Assert.Equal((longer, latest), (SyncFuncs2.GreaterThanOrLatest(local, cloud), SyncFuncs2.NotEmptyOrLatest(local, cloud)));
    }

    [Fact]
    public void Names_and_addresses_are_cleaned()
    {
        Assert.Equal("a@x|b@x", SyncFuncs2.SyncEmails("", "a@x\u200B|b@x |a@x"));
        Assert.Equal("Ada", SyncFuncs2.SyncUserName(" Ada ", ""));
        LocalPrefs.SetString(Configs.KEY_LANGUAGE, "Korean");
        Assert.Contains(SyncFuncs2.SyncUserName("YourName12", ""), Helper.GetUserNames(LanguageType.Korean));
        LocalPrefs.SetString(Configs.KEY_LANGUAGE, "Italian");
        Assert.Contains(Helper.RandomUserName(), Helper.GetUserNames(LanguageType.English));
        Assert.Equal(("ab", ""), (Helper.FixUserName(" {a:\"b\"} "), Helper.FixUserName("[]")));
        foreach (var language in Enum.GetValues<LanguageType>())
            Assert.All(Helper.GetUserNames(language), name => Assert.InRange(name.Length, 1, 16));
    }

    [Fact]
    public void A_fixed_list_keeps_a_copy_of_what_it_is_given_and_the_same_again_is_no_change()
    {
        var list = new LatestIntArrayController2("k", () => [1, 2, 3]);
        int[] given = [4, 5];
        list.Values = given;
        given[0] = 9;
        Assert.Equal((true, "4|5"), (list.Dirty, list.Serialize()));
        list.Dirty = false;
        list.Values = [4, 5];
        Assert.False(list.Dirty);
        list.Values = null;
        Assert.Equal((true, "1|2|3"), (list.Dirty, list.Serialize()));
    }

    [Fact]
    public void A_cleared_list_holds_zeros_rather_than_its_default()
    {
        var list = new IntArrayController2("k", 1);
        list.ForceSetValues([4, 5]);
        list.Clear();
        Assert.Equal((true, "[0,0]"), (list.Dirty, list.Serialize()));
        list.Dirty = false;
        list.Clear();
        Assert.False(list.Dirty);
    }

    [Fact]
    public void A_long_number_is_stored_to_its_last_digit()
    {
        var (dict, read) = (new LocalDictionary(), new LongController2("k"));
        new LongController2("k") { Value = long.MaxValue - 1 }.WriteLocal(dict);
        read.ReadLocal(dict);
        Assert.Equal(long.MaxValue - 1, read.Value);
    }
}
