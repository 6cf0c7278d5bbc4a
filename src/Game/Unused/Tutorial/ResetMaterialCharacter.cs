using Engine;

namespace Nimbril;

/// <summary>The figure on its object starts undimmed, whatever colour its template had.</summary>
public sealed class ResetMaterialCharacter : Component
{
    protected override void OnStarted() => GetComponent<ISetCharacter>()?.SetColor(Color.White);
}
