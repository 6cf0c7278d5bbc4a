namespace Nimbril;

/// <summary>The prizes of the spins that cost coins.</summary>
public sealed class PaidLuckyWheelScriptableObject : LuckyWheelScriptableObject;
