using System;
using System.IO;
using System.Net.NetworkInformation;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Engine.Desktop;

/// <summary>The player's computer.</summary>
internal sealed class DesktopDevice(Folders folders) : IDevice
{
    private string? _id;
    private string? _language;

    public string Id => _id ??= LoadId();

    public string Model => $"Desktop {RuntimeInformation.OSArchitecture}";

    public string System => RuntimeInformation.OSDescription;

    public string Language => _language ??= Sdl.Language;

    public string Version { get; } = typeof(DesktopDevice).Assembly.GetName().Version!.ToString(3);

    /// <summary>As if the window were the screen of a phone: a monitor's own density would make every window a tablet.</summary>
    public float DotsPerInch => 320 * UiView.PixelRatio;

    public Reachability Reachability => NetworkInterface.GetIsNetworkAvailable() ? Reachability.Network : Reachability.None;

    public string Clipboard
    {
        get => Sdl.Clipboard;
        set => Try(() => Sdl.Clipboard = value);
    }

    public void OpenLink(Uri link) => Try(() => Sdl.OpenLink(link.AbsoluteUri));

    /// <summary>A desktop without a browser or a clipboard is no reason to stop the game.</summary>
    private static void Try(Action action)
    {
        try
        {
            action();
        }
        catch (SdlException fault)
        {
            Log.Warning(fault.Message);
        }
    }

    /// <summary>It says whose the saved games are, so it lies beside them and moves with them to another computer.</summary>
    private string LoadId()
    {
        var file = Path.Combine(folders.Data, "device-id");
        if (Read(file) is { } known)
            return known;
        // Where earlier versions kept it.
        var id = Read(Path.Combine(folders.Settings, "device-id")) ?? RandomNumberGenerator.GetHexString(32, lowercase: true);
        SafeFile.Write(file, Encoding.ASCII.GetBytes(id));
        return id;

        static string? Read(string file)
            => SafeFile.Read(file, static content => Encoding.ASCII.GetString(content) is { Length: 32 } text ? text : null);
    }
}
