using Engine;

namespace Nimbril.MiniGames;

[Resource("Classic/PlantsZombiesConfig")]
public sealed class PlantsZombiesConfig : SingletonScriptableObject<PlantsZombiesConfig>
{
    public GameObject WaveTextPrefab => Load("WaveText");
    public GameObject LeftBarPrefab => Load("LeftBar");
    public GameObject RightBarPrefab => Load("RightBar");
    public GameObject LinePrefab => Load("Line");

    private static GameObject Load(string name) => Resources.Load<GameObject>($"Waves/{name}")!;
}
