/*
 * Holds a mail whose texts stay as created while its state moves on.
 */
using System;

namespace Pellwright.Server;

public enum MailState
{
    NotReady,
    InProgress,
    InBox,
    Notified,
    Opened,
    Removed,
}

public sealed record MailData(string Id, string Title, string Message, DateTime? CreatedTime)
{
    public MailState State { get; set; }
}
