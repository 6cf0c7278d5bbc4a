using System.Text;
using Xunit;

namespace Engine.Tests;

public sealed class WebTests : GameTest
{
    [Fact]
    public void AnAnswerComesInALaterFrame()
    {
        Host.Web.Answer = static request => new WebReply(200, Encoding.UTF8.GetBytes(request.Address), null);
        var text = "";
        Web.Send(new WebRequest("somewhere"), reply => text = reply.Text);
        Assert.Equal("", text);
        Step();
        Assert.Equal("somewhere", text);
    }
}
