namespace Nimbril;

/// <summary>Gifts for playing on.</summary>
public sealed class OnlineGiftSaveData : KeptRecord;
