using System.Runtime.InteropServices;

namespace Engine.Desktop.Tests;

public static class HiddenWindow
{
    /// <summary>What SDL calls the display whose windows nobody sees. It needs EGL; where there is none, they are seen.</summary>
    public static string Display { get; }
        = NativeLibrary.TryLoad("libEGL.so.1", out var egl) && NativeLibrary.TryGetExport(egl, "eglInitialize", out _) ? "offscreen" : "";
}
