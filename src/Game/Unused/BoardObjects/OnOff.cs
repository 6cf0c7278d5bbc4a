namespace Nimbril;

/// <summary>Only there or not.</summary>
public sealed class OnOff : Entity;
