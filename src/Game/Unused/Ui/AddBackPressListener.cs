using Engine;

namespace Pellwright;

/// <summary>Lends a button the back key, until that button is clicked.</summary>
public sealed class AddBackPressListener : Component, IAddBackPressListener
{
    public GameObject ButtonCanAddBackListener { get; set; } = null!;

    public void AddListener()
    {
        Helper.GetOrAdd<BackPressListener>(ButtonCanAddBackListener);
        ButtonCanAddBackListener.GetComponent<ICommonButton>()?.AddListener(RemoveListener);
    }

    public void RemoveListener()
    {
        ButtonCanAddBackListener.GetComponent<ICommonButton>()?.RemoveListener(RemoveListener);
        Helper.RemoveComponent<BackPressListener>(ButtonCanAddBackListener);
    }
}

public interface IAddBackPressListener
{
    void AddListener();

    void RemoveListener();
}
