using Engine;
using Pellwright;

namespace Nimbril;

public interface ISetSimulationObject
{
    void OnSetEvent(Callback? onSelect);
}

/// <summary>Takes the taps on an object of the decoration map.</summary>
public sealed class DecoSimulationObject : Component, ISetSimulationObject, ITakeButtonClick
{
    private Callback? _onSelect;

    public void OnSetEvent(Callback? onSelect) => _onSelect = onSelect;

    public void OnClickButton() => _onSelect?.Invoke();
}
