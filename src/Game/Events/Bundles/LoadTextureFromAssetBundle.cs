using Engine;

namespace Nimbril;

/// <summary>Shows a drawing of a bundle on its object's image. Until the bundle is there it asks again whenever it is shown.</summary>
public abstract class LoadTextureFromAssetBundle : Component
{
    private bool _isLoaded;

    public string SpriteName { get; set; } = "";

    protected abstract Sprite? GetSpriteByName(string spriteName);

    protected override void OnEnabled()
    {
        if (_isLoaded || GetSpriteByName(SpriteName) is not { } sprite)
            return;
        _isLoaded = true;
        var image = GetComponent<Image>()!;
        (image.Sprite, image.enabled) = (sprite, true);
        if (!sprite.Border.IsEmpty)
            image.Type = ImageType.Sliced;
    }
}

public static class BundleBuilding
{
    /// <summary>Gives the object an image that shows this drawing of a bundle, and nothing while that is missing.</summary>
    public static GameObject BundleImage<T>(this GameObject place, string spriteName) where T : LoadTextureFromAssetBundle, new()
        => place.With<Image>(static image => image.enabled = false).With<T>(loader => loader.SpriteName = spriteName);
}
