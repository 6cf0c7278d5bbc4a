using System.IO;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>Every folder below assets/bundles makes a bundle that the game would accept, and its holder can be read from it.</summary>
internal sealed class BundleCheck : ICheck
{
    public void Run()
    {
        var assets = Game.Current.Host.Assets;
        var holders = Game.Current.Types.Implementing<BaseAssetBundle>().ToLookup(AssetBundleHelper.GetAssetBundleName);
        var names = assets.List(LocalBundles.Folder).Select(static path => path.Split('/')).Where(static parts => parts.Length > 2);
        foreach (var name in names.Select(static parts => parts[1]).Distinct())
        {
            try
            {
                var bundle = AssetBundle.Open(AssetBundle.Pack(assets, $"{LocalBundles.Folder}/{name}")!);
                if (!holders.Contains(name))
                    Log.Error($"The bundle {name} has no holder class.");
                foreach (var holder in holders[name])
                    BaseAssetBundle.Read(holder, holder.Name, bundle);
            }
            catch (InvalidDataException fault)
            {
                Log.Error($"The bundle {name} is broken: {fault.Message}");
            }
        }
    }
}
