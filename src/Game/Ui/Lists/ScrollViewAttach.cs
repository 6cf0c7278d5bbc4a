using Engine;
using Nimbril;

namespace Pellwright;

/// <summary>By this a screen reaches its list, wherever in the screen that stands.</summary>
public sealed class ScrollViewAttach : Component
{
    public RecyclableScrollRect ScrollRect { get; set; } = null!;

    public void Initialize(IDataSource dataSource, Callback? onInitComplete)
    {
        ScrollRect.Initialize(dataSource);
        ScrollRect.OnInitCompleted = onInitComplete;
    }

    public void Reload() => ScrollRect.Reload();
}
