using Engine;
using Nimbril;

namespace Pellwright;

public interface IButton
{
    /// <summary>Clicks it without sound; false when it doesn't react now.</summary>
    bool OnClickButton();

    /// <summary>Told at every setting of <see cref="IInteractable.Interactable"/>.</summary>
    Callback<bool>? OnInteractableChanged { get; set; }

    AudioClip? ClickSound { get; set; }
}

/// <summary>A component on a button's object that is called at each click.</summary>
public interface IClickButton
{
    void OnClickButton();
}

/// <summary>A companion on a button's object that makes its sound.</summary>
public interface IPlayButtonSound
{
    void OnPlaySound();
}

/// <summary>For tutorials: only this button reacts.</summary>
public interface IBlockButton
{
    void OnBlockOthers();

    void OnUnblockOthers();
}
