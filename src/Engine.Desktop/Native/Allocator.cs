using System;
using System.Runtime.InteropServices;

namespace Engine.Desktop;

internal static class Allocator
{
    private const int MapThreshold = -3;
    private const int LargeBlock = 1 << 20;

    /// <summary>The C library of Linux keeps freed blocks of up to 32 MB for later, which would be every picture of the game.</summary>
    public static void ReturnLargeBlocksAtOnce()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out _))
            _ = SetOption(MapThreshold, LargeBlock);
    }

    [DllImport("libc.so.6", EntryPoint = "mallopt")]
    private static extern int SetOption(int option, int value);
}
