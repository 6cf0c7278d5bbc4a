using System;
using System.Collections;
using System.Globalization;
using System.Text.Json;
using System.Threading;
using Engine;
using Nimbril;

namespace Pellwright.Server;

/// <summary>The client of the game server: each operation is one HTTP POST of flat JSON. It knows no login and repeats nothing.</summary>
/// <param name="send">Carries a request, and answers once on the game's thread.</param>
public sealed partial class PellwrightServer(Action<WebRequest, Action<WebReply>> send) : IServer
{
    private const int DefaultTimeout = -1;

    /// <summary>What changes something there may take long. Given up too early, it would be sent, and done, again and again.</summary>
    private const int CommandTimeout = 30;

    private static readonly PerGame<PellwrightServer> _instance = new(static () => new PellwrightServer(Web.Send));

    private (string UserData, string Analytics)? _baseURLs;

    public static PellwrightServer Instance => _instance.Value;

    public TimeSpan ClockLead { get; private set; }

    /// <summary>The server knows phones only, and numbers them like this.</summary>
    public static int PlatformNumber => Configs.IsIOS ? 8 : 11;

    public static string PlatformName => Configs.IsIOS ? "IPhonePlayer" : "Android";

    /// <summary>The addresses stay as they were at the first request: a run must not talk to two servers.</summary>
    private string GetURL(PathType pathType)
    {
        var (userData, analytics) = _baseURLs ??= (RemoteConfig.UserDataURL, RemoteConfig.AnalyticsURL);
        return (pathType is PathType.PostEvent3 or PathType.RepostEvent3 ? analytics : userData) + GetPath(pathType);
    }

    private Request To(PathType pathType, string body) => new(GetURL(pathType), body);

    /// <summary>The text is null when the transfer failed, and empty when the server named an error.</summary>
    private void Send(Request request, Action<string?, ErrorCode> callback)
    {
        if (request.Refusal is { } refusal)
        {
            callback(null, refusal);
            return;
        }
        var seconds = request.Timeout < 0 ? RemoteConfig.GetRequestTimeout : request.Timeout;
        var timeOut = seconds > 0 ? TimeSpan.FromSeconds(seconds) : Timeout.InfiniteTimeSpan;
        send(new WebRequest(request.URL, request.Body) { TimeOut = timeOut }, reply =>
        {
            NoteDate(reply);
            var text = reply.IsSuccess ? reply.Text : null;
            var error = text is null ? GetErrorCode(reply) : GetErrorCode(text);
            callback(text is null || error.IsNone() ? text : "", error);
        });
    }

    /// <summary>Small differences come from the way there and back. To follow them would change the order of quick changes.</summary>
    private void NoteDate(WebReply reply)
    {
        if (reply.Date - Clock.UtcNow is { } lead && (lead - ClockLead).Duration() > TimeSpan.FromSeconds(10))
            ClockLead = lead;
    }

    private void SendPostRequest(Request request, Action<ErrorCode> callback)
        => Send(request with { Timeout = CommandTimeout }, (_, error) => callback(error));

    /// <summary>A reply that is not the JSON that <paramref name="read"/> expects is <see cref="ErrorCode.Unknown"/>.</summary>
    private void SendGetRequest<T>(Request request, Func<string, T> read, Action<T?, ErrorCode> callback)
        => Send(request, (text, error) =>
        {
            T? result = default;
            try
            {
                if (error.IsNone())
                    result = read(text!);
            }
            catch (Exception fault) when (fault is JsonException or InvalidOperationException)
            {
                error = ErrorCode.Unknown;
            }
            callback(result, error);
        });

    private static ErrorCode GetErrorCode(WebReply failure)
    {
        if (failure.Status is not (0 or 200))
            return (ErrorCode)failure.Status;
        if (failure.Error!.Contains("timeout", StringComparison.OrdinalIgnoreCase))
            return ErrorCode.RequestTimeout;
        return failure.Status == 0 ? ErrorCode.CannotResolveDestinationHost : ErrorCode.OK;
    }

    /// <summary>The server names an error as "#4", with or without quotes.</summary>
    private static ErrorCode GetErrorCode(string replyText)
    {
        if (RemoveDoubleQuote(replyText) is not ['#', .. var number])
            return ErrorCode.None;
        return int.TryParse(number, NumberStyles.Integer, CultureInfo.InvariantCulture, out var code) ? (ErrorCode)code : ErrorCode.Unknown;
    }

    private static string RemoveDoubleQuote(string text) => text is ['"', ..] ? text.Length < 3 ? "" : text[1..^1] : text;

    /// <summary>A reply that is one value: bare, or as JSON, where null is an empty text.</summary>
    private static string ReadPlainValue(string text) => text.TryParseJson(out var node) ? node.ToText() : RemoveDoubleQuote(text);

    /// <param name="Timeout">In seconds; 0 for none.</param>
    private readonly record struct Request(string URL, string Body, int Timeout = DefaultTimeout)
    {
        /// <summary>The first check that failed. Such a request is answered without being sent.</summary>
        public ErrorCode? Refusal { get; private init; }

        public Request Needs(bool isMet, ErrorCode error) => isMet ? this : this with { Refusal = Refusal ?? error };

        public Request Needs(string? text, ErrorCode error) => Needs(!string.IsNullOrEmpty(text), error);

        public Request Needs(ICollection? items, ErrorCode error) => Needs(items is { Count: > 0 }, error);

        public Request NeedsUser(string? userID) => Needs(userID, ErrorCode.UserIDRequired);
    }
}
