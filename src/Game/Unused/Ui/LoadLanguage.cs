using Engine;

namespace Pellwright;

/// <summary>Marks an object whose texts depend on the language.</summary>
public sealed class LoadLanguage : Component;
