using System;
using Engine;

namespace Nimbril;

/// <summary>
/// Asks the location service where the device is, and keeps the answer. The game comes without an address and a key for it, and
/// then nothing is asked.
/// </summary>
public sealed class DetectLocation : Component
{
    private const int LongestAnswer = 8192;

    protected override void OnStarted()
    {
        if (RemoteConfig.LocationURL.Length == 0 || RemoteConfig.LocationKey.Length == 0)
            return;
        var query = $"fields={Country.Fields}&key={Uri.EscapeDataString(RemoteConfig.LocationKey)}";
        Web.Send(new WebRequest($"{RemoteConfig.LocationURL.TrimEnd('/')}/json/?{query}") { MaxReplyBytes = LongestAnswer }, Keep);
    }

    private static void Keep(WebReply reply)
    {
        if (reply.Status == 0)
        {
            Log.Warning("Network error");
        }
        else if (reply.IsSuccess && Country.Parse(reply.Text) is { status: not "fail" })
        {
            LocalPrefs.Location = reply.Text;
            Cached.SetLocation(reply.Text);
        }
    }
}
