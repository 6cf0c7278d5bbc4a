/*
 * Checks how Web treats a request on its way to the host and back: a reply waits for a later
 * frame, unencrypted addresses are refused, and example hosts are answered without the network.
 * The tests send a request with a callback that stores the reply, run one frame, and then look at
 * what was stored and, where it matters, at the requests that got through.
 */
using System;
using System.Collections.Generic;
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
        Web.Send(new WebRequest("https://somewhere.org"), reply => text = reply.Text);
        Assert.Equal("", text);
        Step();
        Assert.Equal("https://somewhere.org", text);
    }

    /// <summary>
    /// A refused address still gets exactly one reply, with status 0. Plain http passes for the
    /// loopback address.
    /// </summary>
    [Theory]
    [InlineData("https://real.org/", 200, 1)]
    [InlineData("http://127.0.0.1:8080/", 200, 1)]
    [InlineData("http://real.org/", 0, 0)]
    [InlineData("real.org", 0, 0)]
    public void Nothing_is_sent_in_the_clear(string address, int status, int sent)
    {
        Host.Web.Answer = static _ => WebReply.Ok();
        var statuses = new List<int>();
        Web.Send(new WebRequest(address), reply => statuses.Add(reply.Status));
        Step();
        Assert.Equal([status], statuses);
        Assert.Equal(sent, Host.Web.Requests.Count);
    }

    /// <summary>
    /// The host name alone decides, whatever its port, letter case or trailing dot; a longer host
    /// or a path with the same text goes to the network, which is told apart by its 204. An example
    /// host that nobody answers for gets 0, and one whose handler throws gets 500.
    /// </summary>
    [Theory]
    [InlineData("https://echo.example:8080/a?b=1", 200, false)]
    [InlineData("https://ECHO.example./", 200, false)]
    [InlineData("https://nobody.example/", 0, false)]
    [InlineData("https://broken.example/", 500, false)]
    [InlineData("https://echo.example.org/", 204, true)]
    [InlineData("https://real.org/echo.example", 204, true)]
    public void Example_addresses_never_reach_the_network(string address, int status, bool isSent)
    {
        var network = new TestWeb { Answer = static _ => new WebReply(204, [], null) };
        Host.Web.Network = network;
        var statuses = new List<int>();
        Web.Send(new WebRequest(address), reply => statuses.Add(reply.Status));
        Step();
        Assert.Equal([status], statuses);
        Assert.Equal(isSent, network.Requests.Count > 0);
    }

    /// <summary>
    /// Found through its attributes, as no test creates it. For the broken host the exception comes
    /// before onReply is called, so the 500 is made by the caller.
    /// </summary>
    [StandInFor("echo.example")]
    [StandInFor("broken.example")]
    private sealed class Echo : IWeb
    {
        public void Send(WebRequest request, Action<WebReply> onReply)
            => onReply(request.Address.Contains("broken") ? throw new InvalidOperationException() : WebReply.Ok(request.Address));
    }
}
