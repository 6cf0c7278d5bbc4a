using System;
using Engine;
using Pellwright;

namespace Nimbril;

public interface ISagaCamera : IPool
{
    Camera Camera { get; }

    float OrthographicSize { get; }
}

/// <summary>Marks the camera under which the maps move.</summary>
public sealed class SagaCamera : Component, ISagaCamera
{
    private Camera? _camera;

    /// <summary>The scene's map camera; the main one for a map that is shown by itself.</summary>
    public static Camera? Current => PanelHelper.SagaCamera?.Camera ?? Context.MainCamera;

    public Type PoolType => typeof(ISagaCamera);

    public Camera Camera => _camera ??= GetComponent<Camera>()!;

    public float OrthographicSize => Camera.OrthographicSize;
}
