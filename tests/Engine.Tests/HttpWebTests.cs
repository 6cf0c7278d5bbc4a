/*
 * Sends requests through HttpWeb to a listener on this machine and checks the WebReply that comes
 * back. Each test hands reply.SetResult to Send as its callback and awaits the task behind it, so
 * a callback that never came would leave the test waiting. Serve plays the other side for one
 * caller: it accepts, reads, answers and hangs up.
 */
using System;
using System.Collections.Generic;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Threading.Tasks;
using Xunit;

namespace Engine.Tests;

/// <summary>The real network, without a game: that would belong to one thread.</summary>
public sealed class HttpWebTests
{
    [Theory]
    [InlineData("HTTP/1.1 200 OK\r\nDate: today\r\nContent-Length: 2\r\n\r\nhi", 200, "hi", null)]
    [InlineData("HTTP/1.1 404 Not Found\r\nContent-Length: 4\r\n\r\ngone", 404, "gone", "HTTP 404")]
    [InlineData(null, 0, "", "Request timeout")]
    public async Task The_network_answers_or_tells_why_not(string? answer, int status, string body, string? error)
    {
        // Port 0 lets the system choose a free port, so LocalEndpoint has the real one only after
        // Start.
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        // Without an answer the caller is never let in.
        var heard = answer is null ? Task.FromResult("") : Serve(server, answer);
        using var web = new HttpWeb();
        var reply = new TaskCompletionSource<WebReply>();
        web.Send(new WebRequest($"http://{server.LocalEndpoint}/gift", "code=1")
        {
            Headers = new Dictionary<string, string> { ["X-Player"] = "7" },
            TimeOut = TimeSpan.FromSeconds(answer is null ? 0.3 : 30),
        }, reply.SetResult);

        var got = await reply.Task;
        Assert.Equal((status, body, error), (got.Status, got.Text, got.Error));
        // Only the 200 row sends a Date header, and it is looked up in lower case, so the case of
        // names must not matter.
        Assert.Equal(error is null, got.Headers.ContainsKey("date"));
        // Nobody read the request in this row, so heard holds only an empty string.
        if (answer is null)
            return;
        var request = await heard;
        Assert.StartsWith("POST /gift", request);
        Assert.Contains("X-Player: 7", request);
    }

    [Theory]
    [InlineData("Content-Length: 11\r\n\r\nmuch longer")]
    [InlineData("Content-Length: 5\r\n\r\ncut")]
    public async Task A_reply_that_is_too_long_or_cut_is_an_error(string answer)
    {
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        var heard = Serve(server, "HTTP/1.1 200 OK\r\n" + answer);
        using var web = new HttpWeb();
        var reply = new TaskCompletionSource<WebReply>();
        // With a limit of 10 the first row is one byte too long; the second promises 5 bytes and
        // sends 3.
        web.Send(new WebRequest($"http://{server.LocalEndpoint}/") { MaxReplyBytes = 10 }, reply.SetResult);
        await heard;
        Assert.False((await reply.Task).IsSuccess);
    }

    [Theory]
    [InlineData("no address")]
    [InlineData("file:///etc/hosts")]
    public async Task An_address_that_is_none_is_an_error_too(string address)
    {
        using var web = new HttpWeb();
        var reply = new TaskCompletionSource<WebReply>();
        // The first address cannot be parsed, the second can but is not HTTP; both must end in the
        // callback.
        web.Send(new WebRequest(address), reply.SetResult);
        Assert.False((await reply.Task).IsSuccess);
    }

    /// <summary>Hears one request and gives the answer.</summary>
    private static async Task<string> Serve(TcpListener server, string answer)
    {
        // Disposing the caller closes the connection, which is how the client learns that a reply
        // was cut.
        using var caller = await server.AcceptTcpClientAsync();
        var buffer = new byte[4096];
        var stream = caller.GetStream();
        var request = Encoding.ASCII.GetString(buffer, 0, await stream.ReadAsync(buffer));
        await stream.WriteAsync(Encoding.ASCII.GetBytes(answer));
        return request;
    }
}
