using System;

namespace Pellwright;

/// <summary>A button of the game, with its sound and its manners.</summary>
public interface ICommonButton
{
    void AddListener(Action onClick);

    void RemoveListener(Action onClick);
}
