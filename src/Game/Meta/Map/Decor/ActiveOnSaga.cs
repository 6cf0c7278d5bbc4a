using Pellwright;

namespace Nimbril;

/// <summary>Shown while nothing covers the map; a <see cref="PopupChangeStateListener"/> tells it. It never calls back.</summary>
public class ActiveOnSaga : SetActivableObject, IPlayAnimation
{
    public virtual void OnOpen(Callback? onComplete) => SetActive(true);

    public virtual void OnClose(Callback? onComplete) => SetActive(false);
}
