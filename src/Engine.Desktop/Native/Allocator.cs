using System;
using System.Runtime.InteropServices;
using System.Threading.Tasks;

namespace Engine.Desktop;

/// <summary>Settings for the C library of Linux. Elsewhere nothing happens.</summary>
internal static unsafe class Allocator
{
    private const int TrimThreshold = -1, MapThreshold = -3;
    private const int LargeBlock = 1 << 20;

    private static bool IsThere => OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out _);

    /// <summary>The C library keeps freed blocks of up to 32 MB for later, which would be every picture of the game.</summary>
    public static void ReturnLargeBlocksAtOnce()
    {
        if (IsThere)
            _ = SetOption(MapThreshold, LargeBlock);
    }

    /// <summary>
    /// Sets memory aside that this thread's blocks, large ones too, come from and go back to. The system hands out new memory page by
    /// page as it is first written, which in a virtual machine takes two frames for a backdrop; so other threads write it first.
    /// </summary>
    public static void SetAside(long bytes)
    {
        if (!IsThere)
            return;
        // One alone is late for the map, and more hold up the frames meanwhile.
        const int Writers = 2;
        const int Block = LargeBlock - (64 << 10);
        _ = SetOption(TrimThreshold, int.MaxValue);
        var blocks = new nint[bytes / Block];
        for (var i = 0; i < blocks.Length; i++)
            blocks[i] = (nint)NativeMemory.Alloc(Block);
        Task.Run(() => Parallel.ForEach(blocks, new ParallelOptions { MaxDegreeOfParallelism = Writers }, static block =>
        {
            NativeMemory.Clear((void*)block, Block);
            NativeMemory.Free((void*)block);
        }));
    }

    [DllImport("libc.so.6", EntryPoint = "mallopt")]
    private static extern int SetOption(int option, int value);
}
