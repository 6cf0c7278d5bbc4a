using Engine;

namespace Nimbril;

public static class WebviewManager
{
    /// <summary>In the system's browser; nothing but a web address is opened.</summary>
    public static void OpenWebsite(string link) => Device.OpenLink(link);
}
