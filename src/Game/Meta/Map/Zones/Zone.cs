using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>A piece of the map that shows whichever zone it is told to.</summary>
public interface IZone : ICacheSender, IGameObject
{
    int FirstLevel { get; }

    Vector2 Size { get; }

    Vector2 LocalPosition { get; set; }

    Vector2 Position { get; set; }

    /// <summary>In the order of the levels.</summary>
    IReadOnlyList<Vector3> LevelPositions { get; }

    /// <summary>The button of the master level.</summary>
    ILevel IInfinityLevel { get; }

    /// <summary>For a level of another zone, the nearest end.</summary>
    Vector2 GetLevelPosition(int level);

    /// <summary>Shows the button of the master level.</summary>
    void SetMasterLevel(Callback<int> onSelectLevel);

    void SetActiveMasterLevel(bool isActive);

    /// <param name="onCreateLevel">Called with each button that has been put on one of its levels.</param>
    void SetData(int indexZone, Callback<ILevel>? onCreateLevel);

    /// <summary>Shows it under the winter skin's snow, if that has come.</summary>
    /// <param name="deco">Something of the season, which takes the place of the one before.</param>
    void SetData(int indexZone, GameObject? deco, Callback<ILevel>? onCreateLevel);
}

public sealed class Zone : Component, IZone
{
    /// <summary>The buildings of the winter skin are drawn around this one, and around the first for the first zone.</summary>
    private const int WinterLayout = 6;

    private Callback<ILevel>? _onCreateLevel;
    private GameObject? _deco;

    public ZoneScenery Scenery { get; set; } = null!;

    public SagaClouds Clouds { get; set; } = null!;

    public ILevel IInfinityLevel { get; set; } = null!;

    public int FirstLevel { get; private set; }

    public IReadOnlyList<Vector3> LevelPositions { get; private set; } = [];

    public Vector2 Size => new(MapLayout.PictureWidth, MapLayout.ZoneHeight);

    public Vector2 LocalPosition
    {
        get => transform.LocalPosition.AsVector2();
        set => transform.LocalPosition = new Vector3(value, 0);
    }

    public Vector2 Position
    {
        get => transform.Position.AsVector2();
        set => transform.Position = new Vector3(value, 0);
    }

    public Vector2 GetLevelPosition(int level) => LevelPositions.ForceGet(level - FirstLevel).AsVector2();

    public void SetMasterLevel(Callback<int> onSelectLevel)
    {
        IInfinityLevel.OnSelectLevel = onSelectLevel;
        SetActiveMasterLevel(true);
    }

    public void SetActiveMasterLevel(bool isActive) => IInfinityLevel.SetActive(isActive);

    public void SetData(int indexZone, GameObject? deco, Callback<ILevel>? onCreateLevel)
    {
        // Another piece may have taken the old one over.
        if (_deco.Exists() && _deco.transform.Parent == transform)
            _deco.SetActive(false);
        _deco = deco;
        deco?.transform.SetParent(transform, worldPositionStays: false);
        deco?.At(0, 0).Scaled(1).SetActive(true);
        Show(indexZone, XmasAssetBundle.SagaBackground, onCreateLevel);
    }

    public void SetData(int indexZone, Callback<ILevel>? onCreateLevel) => Show(indexZone, snow: null, onCreateLevel);

    private void Show(int indexZone, Sprite? snow, Callback<ILevel>? onCreateLevel)
    {
        (FirstLevel, _onCreateLevel) = (indexZone * Configs.AMOUNTLEVEL_PERMAP + 1, onCreateLevel);
        var district = District.OfZone(indexZone);
        var layout = snow is null ? district.GetLook(indexZone).Layout : MapLayouts.Instance!.All[indexZone < 1 ? 0 : WinterLayout];
        LevelPositions = layout.Positions;
        if (snow is null)
            Scenery.Show(district, indexZone);
        else
            Scenery.ShowSkin(snow, District.All[0].Road, layout);
    }

    /// <summary>Beside a button that has the next one above it, on the side of the map's middle: icons stand on the other.</summary>
    private int GetAvatarSide(int index)
    {
        var (x, next) = (LevelPositions[index].X, LevelPositions.ForceGet(index + 1).X);
        return index == LevelPositions.Count - 1 || Math.Abs(next - x) > 0.8f ? 0 : x > 0 ? -1 : 1;
    }

    public Vector2 ToWorldPosition(Vector2 localPosition) => Vector2.Transform(localPosition, transform.LocalToWorld);

    public void SetGameObject(GameObject gameObjectCache, Vector2 localPosition)
    {
        for (var i = 0; i < LevelPositions.Count; i++)
        {
            if (LevelPositions[i].AsVector2() != localPosition)
                continue;
            gameObjectCache.transform.Position = new Vector3(ToWorldPosition(localPosition), 0);
            var button = gameObjectCache.GetComponent<ILevel>()!;
            (button.Level, button.AvatarSide) = (FirstLevel + i, GetAvatarSide(i));
            if (button.Level > 0)
                _onCreateLevel?.Invoke(button);
            return;
        }
    }
}

[Template(Path)]
internal sealed class ZoneTemplate : Template
{
    public const string Path = "Map/Zone";

    public override void Build(GameObject root)
    {
        var zone = root.AddComponent<Zone>();
        zone.Scenery = root.Child("Scenery").AddComponent<ZoneScenery>();
        zone.Scenery.Build();
        zone.Clouds = root.Child("Clouds").Hidden().AddComponent<SagaClouds>();
        zone.Clouds.Build();
        zone.IInfinityLevel = LevelMasterSaga.Build(root.Child("MasterLevel").At(0, MapLayout.ZoneHeight / 2 - 0.1f).Hidden());
    }
}
