using Harrowkin.Remote;
using Harrowkin.Remote.Pellwright;
using Harrowkin.Utils;
using Xunit;

namespace Game.Tests.Services;

public sealed class GiftCodeTests : GameTest
{
    private readonly PellwrightRemoteService _service = new();

    public GiftCodeTests() => Assets.Add("config/Gift.json", """
        { "Gifts": [
            { "Code": "AB", "LimitTime": -1, "Items": [{ "itemType": "Coin", "number": 5 }] },
            { "Code": "ABC", "LimitTime": 2, "Items": [] },
            { "Code": "OLD", "LimitTime": 0, "Items": [] }] }
        """);

    private string Enter(string code)
    {
        var answers = "";
        _service.GetGift(code, gift => answers += $"{gift.Items.Count} items", _ => answers += "used", _ => answers += "unknown",
            _ => answers += "over", _ => answers += "failed");
        for (var i = 0; i < 5; i++)
            Step();
        return answers;
    }

    [Fact]
    public void A_code_works_once()
    {
        ServiceLocator.SharedInstance.RegisterService<IRemoteService, LocalRemoteService>();
        Assert.Equal("1 items", Enter("AB"));
        Assert.Equal("0 items", Enter("ABC"));
        Assert.Equal("used", Enter("AB"));
        Assert.Equal("unknown", Enter("ab"));
        Assert.Equal("over", Enter("OLD"));
    }

    [Theory]
    [InlineData(false, "{}")]
    [InlineData(true, "{}")]
    [InlineData(true, """{ "Gifts": [{ "Code": "AB" """)]
    public void Without_service_or_table_there_is_still_an_answer(bool hasService, string table)
    {
        Assets.Add("config/Gift.json", table);
        if (hasService)
            ServiceLocator.SharedInstance.RegisterService<IRemoteService, LocalRemoteService>();
        Assert.Equal("failed", Enter("AB"));
    }
}
