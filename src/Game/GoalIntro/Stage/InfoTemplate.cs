using Engine;

namespace Nimbril;

/// <summary>One sorting group above the level and its effects, and below the interface.</summary>
[Template(Path)]
internal sealed class InfoTemplate : Template
{
    public const string Path = "GoalIntro/Stage";

    public override void Build(GameObject root)
    {
        root.With<SortingGroup>(static group => (group.SortingLayerId, group.SortingOrder)
            = (SortingLayers.EffectID, SortingOrders.InfoStart));
        var stage = root.AddComponent<Info>();
        stage.Background = InfoShade.Add(root).gameObject;
        stage.Board = root.Child("Board").AddComponent<InfoBoard>();
        stage.Board.AddLooks();
    }
}
