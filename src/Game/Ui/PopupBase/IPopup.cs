using System;
using Nimbril;

namespace Pellwright;

/// <summary>Handed out by the pool, which finds it by this type.</summary>
public interface IPool : IGameObject
{
    Type PoolType { get; }
}

/// <summary>
/// What every popup can do. Each has an interface of its own that extends this one; by that its callers know it.
/// </summary>
public interface IPopup : IPool
{
    /// <param name="onClose">Called once it is gone.</param>
    /// <param name="canClose">Its close button and the back key work.</param>
    void OpenPopup(Callback? onClose = null, bool canClose = true);

    void ClosePopup(bool playAnimation = true);

    /// <summary>Takes the close button away.</summary>
    /// <param name="canClose">Whether the back key still closes it.</param>
    void DisableButtonClose(bool canClose);
}

public interface IPopupType
{
    /// <summary>The interface by which its callers know the popup.</summary>
    Type PopupType { get; }
}

/// <summary>Who raises the events of popups without being one.</summary>
public interface INonPopup;
