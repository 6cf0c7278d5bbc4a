using System;
using System.Numerics;
using Engine.Tests.Drawing;

namespace Engine.Tests.Ui;

/// <summary>A window of 720 x 1280 with one canvas that fills it.</summary>
public abstract class UiTest : DrawingTest
{
    protected UiTest()
    {
        Camera.gameObject.AddComponent<DesignCamera>();
        Screen = GameObject.CreateRect("screen").With<Canvas>().With<GraphicRaycaster>().With<CanvasScaler>();
    }

    /// <summary>The canvas' object.</summary>
    protected GameObject Screen { get; }

    /// <summary>Left, bottom, width and height in pixels of the window from its lower left corner.</summary>
    protected string Place(GameObject gameObject)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        gameObject.Rect!.GetWorldCorners(corners);
        var low = Camera.WorldToScreen(corners[0]);
        var size = Camera.WorldToScreen(corners[2]) - low;
        return $"{Round(low.X)} {Round(low.Y)} {Round(size.X)} {Round(size.Y)}";

        static float Round(float value) => MathF.Round(value, 1) + 0f;
    }

    /// <summary>The places of the children, in their order.</summary>
    protected string Places(GameObject parent)
    {
        var result = "";
        for (var i = 0; i < parent.transform.ChildCount; i++)
            result += (i > 0 ? " | " : "") + Place(parent.transform.GetChild(i).gameObject);
        return result;
    }

    /// <summary>Touches count from the middle of the window; each takes a frame.</summary>
    protected void Tap(float x, float y = 0)
    {
        Down(x, y);
        Up(x, y);
    }

    protected void Down(float x, float y = 0) => Touch(Host.Input.Down, x, y);

    protected void Move(float x, float y = 0) => Touch(Host.Input.Move, x, y);

    protected void Up(float x, float y = 0) => Touch(Host.Input.Up, x, y);

    private void Touch(Action<Vector2> change, float x, float y)
    {
        change(new Vector2(360 + x, 640 + y));
        Step();
    }
}
