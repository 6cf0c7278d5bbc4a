using System;
using System.Collections.Generic;
using System.Globalization;
using System.Text;

namespace Engine;

/// <param name="Body">Null makes it a GET; a text makes it a POST of UTF-8.</param>
public sealed record WebRequest(string Address, string? Body = null)
{
    public IReadOnlyDictionary<string, string> Headers { get; init; } = new Dictionary<string, string>();

    public string ContentType { get; init; } = "application/json";

    public TimeSpan TimeOut { get; init; } = TimeSpan.FromSeconds(10);

    /// <summary>A longer reply is an error, so that no server can fill the memory.</summary>
    public int MaxReplyBytes { get; init; } = 8 << 20;

    /// <summary>For the date, or to hear that somebody answers: the reply comes at once, however long the page is.</summary>
    public bool WithoutBody { get; init; }
}

/// <param name="Status">The HTTP status; 0 when no answer came.</param>
/// <param name="Error">Null when the status tells of success.</param>
public sealed record WebReply(int Status, byte[] Body, string? Error)
{
    public IReadOnlyDictionary<string, string> Headers { get; init; } = new Dictionary<string, string>();

    /// <summary>Without the byte order mark that some servers begin with, and the line break at the end.</summary>
    public string Text => Encoding.UTF8.GetString(Body).TrimStart('\uFEFF').Trim();

    /// <summary>The time at the other end, in UTC. Null also for one that can't be right.</summary>
    public DateTime? Date
    {
        get
        {
            foreach (var (name, value) in Headers)
            {
                if (name.Equals("date", StringComparison.OrdinalIgnoreCase) && DateTime.TryParseExact(value, "r",
                    CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var date)
                    && date.Year is >= 2020 and < 2100)
                    return date;
            }
            return null;
        }
    }

    public bool IsSuccess => Error is null;

    public static WebReply Ok(byte[] body) => new(200, body, null);

    public static WebReply Ok(string text = "") => Ok(Encoding.UTF8.GetBytes(text));

    public static WebReply Refused(int status, string text = "") => new(status, Encoding.UTF8.GetBytes(text), $"HTTP {status}");

    public static WebReply Unreachable() => new(0, [], "Cannot connect to destination host");
}

public interface IWeb
{
    /// <summary>Answers exactly once, on any thread.</summary>
    void Send(WebRequest request, Action<WebReply> onReply);
}

public static class Web
{
    /// <summary>
    /// Sends the request; the answer, or the error, comes in a later frame of this game. Nothing goes where somebody on the way could
    /// read or change it.
    /// </summary>
    public static void Send(WebRequest request, Action<WebReply> onReply)
    {
        var game = Game.Current;
        if (IsPrivate(request.Address))
        {
            game.Host.Web.Send(request, reply => game.Post(() => onReply(reply)));
            return;
        }
        Log.Warning($"{request.Address.Split('?')[0]} is not asked: an address must be HTTPS, or HTTP on this machine.");
        game.Post(() => onReply(WebReply.Unreachable()));
    }

    private static bool IsPrivate(string address)
        => Uri.TryCreate(address, UriKind.Absolute, out var uri)
            && (uri.Scheme == Uri.UriSchemeHttps || (uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback));
}
