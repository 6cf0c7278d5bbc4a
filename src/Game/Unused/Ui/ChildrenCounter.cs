using Engine;

namespace Pellwright;

/// <summary>A mark without behaviour.</summary>
public sealed class ChildrenCounter : Component;
