using System;

namespace Pellwright.Server;

public enum GiftState
{
    Pending,
    Active,
    Expired,
}

/// <summary>All that the server knows of a gift code.</summary>
public sealed record Gift(string Code)
{
    public string Title { get; set; } = "";
    public string Message { get; set; } = "";
    public string Rewards { get; set; } = "";
    public string Conditions { get; set; } = "";

    /// <summary>How often it can be redeemed.</summary>
    public int Limit { get; set; }

    public int Redeemed { get; set; }
    public GiftState State { get; set; }
    public DateTime? CreatedTime { get; set; }
}
