using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>
/// Stands in for the page that tells the date and shows that there is a connection. It is always there, so the game counts as
/// online on a machine without a network, and its date is the device's.
/// </summary>
[StandInFor(Host)]
internal sealed class LocalTimeSite : IWeb
{
    public const string Host = "time.jollyjunction.example";

    public void Send(WebRequest request, Action<WebReply> onReply)
        => onReply(WebReply.Ok() with { Headers = new Dictionary<string, string> { ["Date"] = Clock.UtcNow.ToString("R") } });
}
