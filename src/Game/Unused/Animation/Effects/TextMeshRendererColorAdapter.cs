/*
 * Binds the generic component colour adapter to a WorldText.
 */
using Engine;

namespace Nimbril;

public sealed class TextMeshRendererColorAdapter(WorldText textMesh) : ComponentColorAdapter<WorldText>(textMesh);
