using System;

namespace Engine.Desktop;

/// <summary>
/// Collects garbage in frames that have the time. By itself the runtime does so when much has piled up, which is mostly in
/// the longest frames.
/// </summary>
internal sealed class GarbageCollection
{
    /// <summary>In bytes; the runtime's own limit is more than twice as much.</summary>
    private const long Pile = 3 << 20;

    /// <summary>A frame that has taken longer has no time left.</summary>
    private static readonly TimeSpan _shortFrame = TimeSpan.FromMilliseconds(6);

    private long _allocated;
    private int _collections;

    /// <summary>Call it on the game's thread, at the end of each frame.</summary>
    public void EndFrame(TimeSpan frameTime)
    {
        var allocated = GC.GetTotalAllocatedBytes();
        if (_collections != GC.CollectionCount(0))
            (_collections, _allocated) = (GC.CollectionCount(0), allocated);
        if (allocated - _allocated < Pile || frameTime > _shortFrame)
            return;
        // The runtime may go on to collect everything. Only when it need not block does it do that beside the game.
        GC.Collect(0, GCCollectionMode.Forced, blocking: false);
        (_collections, _allocated) = (GC.CollectionCount(0), allocated);
    }
}
