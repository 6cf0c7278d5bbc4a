using System.Text;
using Xunit;

namespace Engine.Tests;

public sealed class WebTests : GameTest
{
    [Fact]
    public void An_answer_comes_in_a_later_frame()
    {
        Host.Web.Answer = static request => new WebReply(200, Encoding.UTF8.GetBytes(request.Address), null);
        var text = "";
        Web.Send(new WebRequest("somewhere"), reply => text = reply.Text);
        Assert.Equal("", text);
        Step();
        Assert.Equal("somewhere", text);
    }
}
