using Engine;

namespace Nimbril.MiniGames.UnblockCar;

[Resource("Classic/UnblockCarConfig")]
public sealed class UnblockCarConfig : SingletonScriptableObject<UnblockCarConfig>
{
    public GameObject BoardPrefab => Load("Board");
    public GameObject AmbulancePrefab => Load("Ambulance");
    public GameObject Car1x2Prefab => Load("Car1x2");
    public GameObject Car2x1Prefab => Load("Car2x1");
    public GameObject Car1x3Prefab => Load("Car1x3");
    public GameObject Car3x1Prefab => Load("Car3x1");
    public GameObject InfoPrefab => Load("Info");

    public AudioClip? AudioDropCar => SoundFactory.CarStop;

    public float AmbulanceMoveOutDelayTime { get; } = 0.5f;

    /// <summary>World units a second.</summary>
    public float AmbulanceMoveOutSpeed { get; } = 12;

    /// <summary>Null for the ambulance.</summary>
    public GameObject? GetCarPrefab(CarType type) => type switch
    {
        CarType.Car1x2 => Car1x2Prefab,
        CarType.Car2x1 => Car2x1Prefab,
        CarType.Car1x3 => Car1x3Prefab,
        CarType.Car3x1 => Car3x1Prefab,
        _ => null,
    };

    private static GameObject Load(string name) => Resources.Load<GameObject>($"UnblockCar/{name}")!;
}
