using Nimbril;

namespace Pellwright;

public interface IPlayAnimationOpen
{
    void OnOpen(Callback? onComplete);
}

public interface IPlayAnimationClose
{
    void OnClose(Callback? onComplete);
}

/// <summary>The whole appearing and disappearing of a popup.</summary>
public interface IPopupAnimation : IPlayAnimationOpen, IPlayAnimationClose
{
    bool IsOpen { get; }
}

/// <summary>The motion in it. It must call back when it ends.</summary>
public interface IPlayAnimation
{
    void OnOpen(Callback? onComplete);

    void OnClose(Callback? onComplete);
}

public interface IPlaySound
{
    void OnPlayOpenPopupSound();

    void OnPlayClosePopupSound();
}
