namespace Pellwright.Server;

/// <summary>The kind of an outside account that leads to a user.</summary>
public enum LinkType
{
    FacebookAndroid,
    FacebookIOS,
    GooglePlay,
    GameCenter,
}
