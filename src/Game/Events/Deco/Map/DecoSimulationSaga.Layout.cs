using System.Linq;
using Engine;

namespace Nimbril;

/// <content>The meadow with its plots, and the effects that they share.</content>
public sealed partial class DecoSimulationSaga
{
    private GameObject _shadow = null!;
    private GameObject _effectCompleted = null!;
    private GameObject _buttonClearGround = null!;

    /// <summary>Not before the first showing: the template is made while the bundle with the drawings is still being read.</summary>
    private void Build()
    {
        gameObject.Child("Meadow").AddComponent<DecoScenery>().Build();
        _elements = [.. DecoPlot.All.Take(DecoSimulationConfigsAssetBundle.DecoObjectCount).Select(AddElement)];
        _shadow = gameObject.Child("Shadow")
            .Filled(PopupBuilding.ShadeBlue.WithAlpha(0), DecoScenery.Size, DecoScenery.Size, (int)DecoOrder.Shadow);
        _effectCompleted = gameObject.Child("Rays").At(Decoration.Front.X, Decoration.Front.Y).Scaled(1.6f)
            .Drawn("ui/rays", (int)DecoOrder.Rays).With<Spinner>(static rays => rays.Speed = 20);
        _buttonClearGround = gameObject.Child("ClearGround").Hidden().At(0, -0.9f).Painted("broom", DecoOrder.Price);
    }

    private Decoration AddElement(DecoPlot plot, int index)
    {
        var element = gameObject.Child(plot.Name).AddComponent<Decoration>();
        element.Build(plot, index);
        element.GetComponent<ISetSimulationObject>()!.OnSetEvent(() => OnSelectElement(element));
        return element;
    }
}

/// <summary>The bundle names it, and the pool finds it there.</summary>
[Template("Map/Decoration")]
internal sealed class DecoSimulationSagaTemplate : Template
{
    public override void Build(GameObject root)
        => root.Hidden().With<SortingGroup>(static group => group.SortingOrder = Saga.SortingOrder + 2).With<DecoSimulationSaga>();
}
