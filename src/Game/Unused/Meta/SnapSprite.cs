using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Puts its sprite against the left edge of the view when it starts.</summary>
public sealed class SnapSagaElement : Component
{
    public bool Snap { get; set; } = true;

    internal static void SnapLeft(GameObject item)
    {
        if (Context.MainCamera is { } camera && item.GetComponent<SpriteRenderer>()?.Sprite is { } sprite)
            item.At(camera.GetLeft() + sprite.Size.X / 2, item.transform.LocalPosition.Y);
    }

    protected override void OnStarted()
    {
        if (Snap)
            SnapLeft(gameObject);
    }
}

/// <summary>Decorations along both sides of a map.</summary>
public sealed class SnapSprite : Component
{
    public IReadOnlyList<GameObject> LeftElements { get; set; } = [];

    public IReadOnlyList<GameObject> RightElements { get; set; } = [];

    public IReadOnlyList<Sprite> SpriteLefts { get; set; } = [];

    public IReadOnlyList<Sprite> SpriteRights { get; set; } = [];

    /// <summary>The template of one decoration.</summary>
    public GameObject PoolObject { get; set; } = null!;

    public void SnapToViewport()
    {
        foreach (var item in LeftElements)
            SnapSagaElement.SnapLeft(item);
    }

    /// <summary>Shows each sprite at the place of its element, the first one on top.</summary>
    public void ToLeft() => Place("LeftElement", SpriteLefts, LeftElements);

    public void ToRight() => Place("RightElement", SpriteRights, RightElements);

    public void Both()
    {
        ToLeft();
        ToRight();
    }

    private void Place(string name, IReadOnlyList<Sprite> sprites, IReadOnlyList<GameObject> places)
    {
        for (var i = 0; i < sprites.Count; i++)
        {
            var picture = PoolObject.Copy(transform).GetComponent<SpriteRenderer>()!;
            (picture.Name, picture.Sprite, picture.SortingOrder) = ($"{name}_{i}", sprites[i], sprites.Count - i);
            picture.transform.LocalPosition = places[i].transform.LocalPosition;
        }
    }
}

/// <summary>Spreads things evenly from the first of them to the last.</summary>
public sealed class LayoutLine : Component
{
    public IReadOnlyList<Transform> Lines { get; set; } = [];

    public void Layout()
    {
        for (var i = 1; i < Lines.Count - 1; i++)
            Lines[i].Position = Vector3.Lerp(Lines[0].Position, Lines[^1].Position, i / (Lines.Count - 1f));
    }
}
