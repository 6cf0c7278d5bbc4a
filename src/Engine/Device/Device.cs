using System;

namespace Engine;

public enum Reachability
{
    None,
    Network,
}

/// <summary>The machine and its system, as far as the game asks for them.</summary>
public interface IDevice
{
    /// <summary>The same for every start on this device and for no other device.</summary>
    string Id { get; }

    string Model { get; }

    string System { get; }

    /// <summary>Two letters, such as "en".</summary>
    string Language { get; }

    string Version { get; }

    float DotsPerInch { get; }

    /// <summary>Whether the system has a way to the network at all.</summary>
    Reachability Reachability { get; }

    string Clipboard { get; set; }

    void OpenLink(Uri link);
}

public static class Device
{
    private static IDevice Current => Game.Current.Host.Device;

    public static string Id => Current.Id;

    public static string Model => Current.Model;

    public static string System => Current.System;

    public static string Language => Current.Language;

    public static string Version => Current.Version;

    public static float DotsPerInch => Current.DotsPerInch;

    public static Reachability Reachability => Current.Reachability;

    public static string Clipboard
    {
        get => Current.Clipboard;
        set => Current.Clipboard = value;
    }

    /// <summary>
    /// Opens a page in the system's browser. Anything but an absolute http or https link could start a program, so it
    /// is refused; the answer tells.
    /// </summary>
    public static bool OpenLink(string link)
    {
        if (!Uri.TryCreate(link, UriKind.Absolute, out var uri) || (uri.Scheme != Uri.UriSchemeHttp && uri.Scheme != Uri.UriSchemeHttps))
        {
            Log.Warning("A link that is no web address was not opened.");
            return false;
        }
        Current.OpenLink(uri);
        return true;
    }

    /// <summary>Opens a new mail in the player's own program.</summary>
    public static void WriteMail(string address, string subject)
        => Current.OpenLink(new Uri($"mailto:{address}?subject={Uri.EscapeDataString(subject)}"));

    /// <summary>Ends the game after this frame.</summary>
    public static void Quit() => Game.Current.Quit();
}

/// <summary>A device of which tests decide everything.</summary>
public sealed class TestDevice : IDevice
{
    public string Id { get; set; } = "test-device";

    public string Model { get; set; } = "Headless";

    public string System { get; set; } = "Test";

    public string Language { get; set; } = "en";

    public string Version { get; set; } = "0.1.0";

    public float DotsPerInch { get; set; } = 320;

    public Reachability Reachability { get; set; } = Reachability.Network;

    public string Clipboard { get; set; } = "";

    public Uri? OpenedLink { get; private set; }

    public void OpenLink(Uri link) => OpenedLink = link;
}
