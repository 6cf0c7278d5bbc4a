namespace Pellwright.Server;

/// <summary>A gift that the server offers to everybody.</summary>
/// <param name="Rewards">See <see cref="Nimbril.GiftHelper.ParseGifts"/>.</param>
public sealed record GiftData(string Code, string Title, string Message, string Rewards, string Conditions);
