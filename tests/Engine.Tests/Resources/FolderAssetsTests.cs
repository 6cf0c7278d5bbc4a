/*
 * Writes a real asset and a hidden system file into a temporary folder and expects List to give
 * only the asset, as a path from the root with forward slashes.
 */
using System.IO;
using Xunit;

namespace Engine.Tests;

public sealed class FolderAssetsTests
{
    [Fact]
    public void What_a_system_hides_in_a_folder_is_no_asset()
    {
        var root = Folders.Temporary().Data;
        var fair = Directory.CreateDirectory(Path.Combine(root, "bundles", "fair")).FullName;
        foreach (var name in new[] { "fair.json", ".DS_Store" })
            File.WriteAllText(Path.Combine(fair, name), "");

        Assert.Equal(["bundles/fair/fair.json"], new FolderAssets(root).List("bundles"));
    }
}
