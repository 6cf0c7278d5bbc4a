using System;
using System.Runtime.InteropServices;
using System.Threading.Tasks;

namespace Engine.Desktop;

/// <summary>Settings for the C library of Linux. Elsewhere nothing happens.</summary>
internal static unsafe class Allocator
{
    private const int TrimThreshold = -1, MappingThreshold = -3, MostMappings = -4;
    private const int LargeBlock = 1 << 20;

    /// <summary>As many as the C library allows by itself.</summary>
    private const int UsualMappings = 1 << 16;

    private static bool IsThere => OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out _);

    /// <summary>The C library keeps freed blocks of up to 32 MB for later, which would be every picture of the game.</summary>
    public static void ReturnLargeBlocksAtOnce()
    {
        if (IsThere)
            _ = SetOption(MappingThreshold, LargeBlock);
    }

    /// <summary>
    /// Sets memory aside that this thread's blocks, large ones too, come from and go back to. The system hands out new memory page by
    /// page as it is first written, which in a virtual machine takes two frames for a backdrop; so other threads write it first.
    /// </summary>
    /// <param name="piece">In bytes: what needs its room in one place. Smaller pieces are ready sooner.</param>
    public static void SetAside(int bytes, int piece = LargeBlock)
    {
        if (!IsThere)
            return;
        // One alone is late for the map, and more hold up the frames meanwhile.
        const int Writers = 2;
        _ = SetOption(TrimThreshold, int.MaxValue);
        // Else the system would get each large piece back.
        _ = SetOption(MostMappings, 0);
        var pieces = new nint[bytes / piece];
        for (var i = 0; i < pieces.Length; i++)
            pieces[i] = (nint)NativeMemory.Alloc((nuint)piece);
        _ = SetOption(MostMappings, UsualMappings);
        Task.Run(() => Parallel.ForEach(pieces, new ParallelOptions { MaxDegreeOfParallelism = Writers }, memory =>
        {
            NativeMemory.Clear((void*)memory, (nuint)piece);
            NativeMemory.Free((void*)memory);
        }));
    }

    [DllImport("libc.so.6", EntryPoint = "mallopt")]
    private static extern int SetOption(int option, int value);
}
