using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>The web of a headless game: the stand-ins answer, unless a test does, and no other host can be reached.</summary>
public sealed class TestWeb : IWeb
{
    /// <summary>Asked before anybody else; null leaves the request to them.</summary>
    public Func<WebRequest, WebReply?>? Answer { get; set; }

    /// <summary>Gets the requests that are not for a stand-in.</summary>
    public IWeb Network { get; set; } = new NoNetwork();

    /// <summary>Swallows every request, as a bad connection does.</summary>
    public bool IsStuck { get; set; }

    public List<WebRequest> Requests { get; } = [];

    /// <summary>From now on nobody can be reached, not even a stand-in.</summary>
    public void CutOff() => Answer = static _ => WebReply.Unreachable();

    public void Send(WebRequest request, Action<WebReply> onReply)
    {
        Requests.Add(request);
        if (IsStuck)
            return;
        if (Answer?.Invoke(request) is { } reply)
            onReply(reply);
        else
            new StandInWeb(Network).Send(request, onReply);
    }

    private sealed class NoNetwork : IWeb
    {
        public void Send(WebRequest request, Action<WebReply> onReply) => onReply(WebReply.Unreachable());
    }
}
