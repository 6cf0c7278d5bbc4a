using Engine;

namespace Pellwright;

/// <summary>Loads all pictures of the catalog, which names those that are missing.</summary>
internal sealed class SpriteStorageCheck : ICheck
{
    public void Run() => SpriteStorage.GetSprites(GroupSpriteName.RectButton);
}
