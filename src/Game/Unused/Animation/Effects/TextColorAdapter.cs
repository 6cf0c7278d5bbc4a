/*
 * Binds the generic component colour adapter to a UiText.
 */
using Engine;

namespace Nimbril;

public sealed class TextColorAdapter(UiText text) : ComponentColorAdapter<UiText>(text);
