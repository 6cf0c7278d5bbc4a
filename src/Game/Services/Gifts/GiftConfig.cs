using System.Collections.Generic;
using Nimbril;

namespace Harrowkin.Remote.Pellwright;

/// <summary>A code in capital letters, and what it gives.</summary>
/// <param name="LimitTime">-1 for any number of players; 0 once it is used up.</param>
public sealed record GiftConfig(string Code, int LimitTime, List<ItemData> Items);

public sealed record ListGift(List<GiftConfig> Gifts);
