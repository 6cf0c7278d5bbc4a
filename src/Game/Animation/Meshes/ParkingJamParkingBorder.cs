/*
 * Places copies of one sprite as dots along three sides of a rectangle. The long Construct stores
 * the settings and sets Width, whose setter calls the short Construct with the stored Height. That
 * one turns the distances into counts, makes room for just as many quads, adds them and updates
 * the mesh.
 */
using System;
using Engine;

namespace Nimbril;

/// <summary>Dots along the top and both sides of a parking place, which hangs below its object.</summary>
public sealed class ParkingJamParkingBorder : MeshBehaviour, IWidthComponent
{
    /// <summary>
    /// Keeps the divisors above zero: a distance of 0 counts as 0.1.
    /// </summary>
    private const float LeastDistance = 0.1f;

    private float _width = 1;

    public Sprite? Sprite { get; private set; }

    public float Height { get; private set; } = 1;

    public float HorizontalDistance { get; private set; } = 1;

    public float VerticalDistance { get; private set; } = 1;

    public float SpriteScale { get; private set; } = 1;

    public float Width
    {
        get => _width;
        set
        {
            _width = value;
            Construct(value, Height);
        }
    }

    /// <summary>For the next building.</summary>
    public void SetOnly(float horizontalDistance, float verticalDistance, float spriteScale)
        => (HorizontalDistance, VerticalDistance, SpriteScale) = (horizontalDistance, verticalDistance, spriteScale);

    public void Construct(Sprite sprite, float width, float height, float horizontalDistance, float verticalDistance, float spriteScale = 1)
    {
        (Sprite, Height) = (sprite, height);
        SetOnly(horizontalDistance, verticalDistance, spriteScale);
        Width = width;
    }

    public void Construct(float width, float height)
    {
        if (Sprite is not { } sprite)
            return;
        // The distance is met only roughly: a width of 3 at 0.8 gives 3.75, rounded to 4 columns,
        // so five dots stand 0.75 apart from -1.5 to 1.5.
        var columns = (int)MathF.Round(width / Math.Max(HorizontalDistance, LeastDistance));
        var rows = (int)MathF.Round(height / Math.Max(VerticalDistance, LeastDistance));
        var half = sprite.GetSize() * SpriteScale / 2;
        var uv4 = new UV4(sprite);
        SetTexture(sprite);
        // Has to match the calls of AddDot below, as one more would write past the arrays. 4
        // columns and 4 rows need 5 + 8 = 13 quads.
        Construct(columns + 1 + 2 * rows);
        // The centres lie half a dot down, so the upper edge of this row is at y = 0. Without
        // columns a single dot stands in the middle, which avoids dividing by 0.
        for (var i = 0; i <= columns; i++)
            AddDot(columns == 0 ? 0 : i * width / columns - width / 2, -half.Y);
        // Starts at 1 because row 0 would fall on the corner dots of the top row.
        for (var i = 1; i <= rows; i++)
        {
            AddDot(-width / 2, -half.Y - i * height / rows);
            AddDot(width / 2, -half.Y - i * height / rows);
        }
        UpdateMesh();

        void AddDot(float x, float y) => AddQuad(x - half.X, y + half.Y, x + half.X, y - half.Y, uv4);
    }
}
