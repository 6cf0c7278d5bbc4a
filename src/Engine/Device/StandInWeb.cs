using System;
using System.Collections.Generic;
using System.Linq;

namespace Engine;

/// <summary>
/// Marks an <see cref="IWeb"/> that answers for a host ending in ".example". It is made at its first request, once in a game,
/// and is called on the game's thread.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class StandInForAttribute(string host) : Attribute
{
    public string Host => host;
}

/// <summary>Hands ".example" addresses to the stand-ins inside the process, and only the others to the network.</summary>
public sealed class StandInWeb(IWeb network) : IWeb
{
    private const string Ending = ".example";

    private static readonly PerGame<Dictionary<string, Type>> _types = new(static () => Game.Current.Types.With<StandInForAttribute>()
        .ToDictionary(found => found.Attribute.Host, found => found.Type));

    private static readonly PerGame<Dictionary<Type, IWeb>> _standIns = new(static () => []);

    public static bool IsStandIn(string address) => HostOf(address).EndsWith(Ending, StringComparison.Ordinal);

    /// <summary>The running game's stand-in of this class.</summary>
    public static T Get<T>() where T : IWeb => (T)Get(typeof(T));

    public void Send(WebRequest request, Action<WebReply> onReply)
    {
        if (!IsStandIn(request.Address))
            network.Send(request, onReply);
        else if (_types.Value.TryGetValue(HostOf(request.Address), out var type))
            Ask(type, request, onReply);
        else
            onReply(WebReply.Unreachable());
    }

    private static void Ask(Type type, WebRequest request, Action<WebReply> onReply)
    {
        var isAnswered = false;
        try
        {
            Get(type).Send(request, reply =>
            {
                isAnswered = true;
                onReply(reply);
            });
        }
        catch (Exception fault)
        {
            Log.Error($"The stand-in {type.Name} failed: {fault}");
            if (!isAnswered)
                onReply(WebReply.Refused(500));
        }
    }

    private static IWeb Get(Type type)
    {
        if (!_standIns.Value.TryGetValue(type, out var standIn))
            _standIns.Value[type] = standIn = (IWeb)Activator.CreateInstance(type)!;
        return standIn;
    }

    private static string HostOf(string address) => Uri.TryCreate(address, UriKind.Absolute, out var uri) ? uri.Host.TrimEnd('.') : "";
}
