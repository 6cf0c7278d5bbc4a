using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Net;
using System.Net.Http;
using System.Net.Sockets;
using System.Text;
using System.Threading;
using System.Threading.Tasks;

namespace Engine;

/// <summary>The real network.</summary>
public sealed class HttpWeb : IWeb, IDisposable
{
    // Not made before it is needed: that would delay the first picture.
    private readonly Lazy<HttpClient> _client = new(static () => new HttpClient(new SocketsHttpHandler { ConnectCallback = ConnectAsync })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    });

    public void Send(WebRequest request, Action<WebReply> onReply)
        => _ = Task.Run(async () => onReply(await SendAsync(request).ConfigureAwait(false)));

    private async Task<WebReply> SendAsync(WebRequest request)
    {
        using var timeOut = new CancellationTokenSource(request.TimeOut);
        try
        {
            using var message = new HttpRequestMessage(request.Body is null ? HttpMethod.Get : HttpMethod.Post, request.Address);
            if (request.Body is not null)
                message.Content = new StringContent(request.Body, Encoding.UTF8, request.ContentType);
            foreach (var (name, value) in request.Headers)
                message.Headers.TryAddWithoutValidation(name, value);
            using var answer = await _client.Value.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, timeOut.Token)
                .ConfigureAwait(false);
            byte[] body = [];
            if (!request.WithoutBody)
            {
                await answer.Content.LoadIntoBufferAsync(request.MaxReplyBytes, timeOut.Token).ConfigureAwait(false);
                body = await answer.Content.ReadAsByteArrayAsync(timeOut.Token).ConfigureAwait(false);
            }
            var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
            foreach (var (name, values) in answer.Headers)
                headers[name] = string.Join(", ", values);
            var status = (int)answer.StatusCode;
            return new WebReply(status, body, answer.IsSuccessStatusCode ? null : $"HTTP {status}") { Headers = headers };
        }
        catch (OperationCanceledException)
        {
            return new WebReply(0, [], "Request timeout");
        }
        catch (Exception fault)
            when (fault is HttpRequestException or IOException or InvalidOperationException or NotSupportedException or UriFormatException)
        {
            return new WebReply(0, [], fault.Message);
        }
    }

    /// <summary>
    /// By IPv4 or IPv6, whichever connects first. One of them may lead nowhere, as in some networks and VPNs, and .NET would wait for it
    /// longer than any request may take.
    /// </summary>
    private static async ValueTask<Stream> ConnectAsync(SocketsHttpConnectionContext context, CancellationToken cancelled)
    {
        var addresses = await Dns.GetHostAddressesAsync(context.DnsEndPoint.Host, cancelled).ConfigureAwait(false);
        using var race = CancellationTokenSource.CreateLinkedTokenSource(cancelled);
        Socket? winner = null;
        try
        {
            await Task.WhenAll(addresses.GroupBy(static address => address.AddressFamily).Select(TryAsync)).ConfigureAwait(false);
        }
        catch when (winner is not null)
        {
            // The other way failed, or was given up.
        }
        return new NetworkStream(winner!, ownsSocket: true);

        async Task TryAsync(IEnumerable<IPAddress> ofOneKind)
        {
            var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
            try
            {
                await socket.ConnectAsync([.. ofOneKind], context.DnsEndPoint.Port, race.Token).ConfigureAwait(false);
                if (Interlocked.CompareExchange(ref winner, socket, null) is null)
                    await race.CancelAsync().ConfigureAwait(false);
            }
            finally
            {
                if (winner != socket)
                    socket.Dispose();
            }
        }
    }

    public void Dispose()
    {
        if (_client.IsValueCreated)
            _client.Value.Dispose();
    }
}
