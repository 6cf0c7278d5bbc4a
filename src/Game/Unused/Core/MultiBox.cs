using Engine;

namespace HelpTrain;

/// <summary>A mark without behaviour.</summary>
public sealed class MultiBox : Component;
