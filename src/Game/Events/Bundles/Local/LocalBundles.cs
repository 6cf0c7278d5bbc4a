using System;
using Engine;

namespace Nimbril;

/// <summary>Stands in for the host of the bundles: "/NAME.zip" is what lies below assets/bundles/NAME.</summary>
[StandInFor(Configs.BundleHost)]
internal sealed class LocalBundles : IWeb
{
    public const string Folder = "bundles";

    public void Send(WebRequest request, Action<WebReply> onReply)
    {
        var name = System.IO.Path.GetFileNameWithoutExtension(new Uri(request.Address).AbsolutePath);
        var zip = FileHelper.IsPlainName(name) ? AssetBundle.Pack(Game.Current.Host.Assets, $"{Folder}/{name}") : null;
        onReply(zip is null ? WebReply.Refused(404) : WebReply.Ok(zip));
    }
}
