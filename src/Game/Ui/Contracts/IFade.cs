using System;

namespace Pellwright;

public interface IFade
{
    float Value { get; set; }

    /// <summary>Calls back when the fade has ended.</summary>
    void OnFadeIn(float duration, Action? callback);

    void OnFadeOut(float duration, Action? callback);
}
