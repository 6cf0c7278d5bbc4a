using System;
using System.Collections.Concurrent;
using System.IO;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Threading;
using System.Threading.Tasks;
using Engine;
using WebRequest = Engine.WebRequest;

namespace Game.Tests.Server;

/// <summary>A real HTTP listener on this machine, with the real network client in front of it.</summary>
internal sealed class LoopbackServer : IWeb, IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly HttpWeb _web = new();
    private readonly SemaphoreSlim _replies = new(0);

    public LoopbackServer()
    {
        _listener.Start(backlog: 100);
        _ = Task.Run(Listen);
    }

    public string Address => $"http://{_listener.LocalEndpoint}";

    /// <summary>From path and body to all that goes over the wire; null to stay silent.</summary>
    public Func<string, string, string?> Answer { get; set; } = static (_, _) => null;

    /// <summary>In the place of the request's own, which suits neither a busy machine nor a quick test.</summary>
    public TimeSpan TimeOut { get; set; } = TimeSpan.FromMinutes(1);

    /// <summary>Each as "POST /path body".</summary>
    public ConcurrentQueue<string> Heard { get; } = [];

    public static string Http(int status, string body, int? length = null)
        => $"HTTP/1.1 {status} X\r\nConnection: close\r\nContent-Length: {length ?? Encoding.UTF8.GetByteCount(body)}\r\n\r\n{body}";

    public void Send(WebRequest request, Action<WebReply> onReply) => _web.Send(request with { TimeOut = TimeOut }, reply =>
    {
        onReply(reply);
        _replies.Release();
    });

    public bool WaitForReply() => _replies.Wait(TimeSpan.FromMinutes(2));

    private async Task Listen()
    {
        while (true)
            _ = Serve(await _listener.AcceptTcpClientAsync());
    }

    private async Task Serve(TcpClient client)
    {
        using var connection = client;
        // One character for each byte, as the length counts those.
        using var reader = new StreamReader(client.GetStream(), Encoding.Latin1);
        var head = (await reader.ReadLineAsync())!.Split(' ');
        var length = 0;
        while (await reader.ReadLineAsync() is { Length: > 0 } line)
            length = line.Split(": ") is ["Content-Length", var number] ? int.Parse(number) : length;
        var bytes = new char[length];
        if (length > 0)
            await reader.ReadBlockAsync(bytes);
        var body = Encoding.UTF8.GetString(Encoding.Latin1.GetBytes(bytes));
        Heard.Enqueue($"{head[0]} {head[1]} {body}");
        if (Answer(head[1], body) is { } answer)
            await client.GetStream().WriteAsync(Encoding.UTF8.GetBytes(answer));
        else
            await reader.ReadToEndAsync();
    }

    public void Dispose()
    {
        _listener.Dispose();
        _web.Dispose();
    }
}
