using Engine;

namespace Nimbril;

/// <summary>Three cells in a line that need a match of each of the colours in which it shines: red, yellow, green.</summary>
public sealed class TrafficLight1x3 : LineObstacle
{
    private static readonly EntityColor[] _colors = [EntityColor.Red, EntityColor.Yellow, EntityColor.Green];

    private readonly SpriteRenderer[] _lights = new SpriteRenderer[_colors.Length];

    public override EntityType Type => EntityType.TrafficLight1x3;

    public override int Score => Configs.TrafficLight1x3Score;

    protected override void OnCreate()
    {
        base.OnCreate();
        for (var i = 0; i < _lights.Length; i++)
            _lights[i] = _renderer.gameObject.GetChild(_colors[i].ToString())!.GetComponent<SpriteRenderer>()!;
    }

    public void Construct(bool isHorizontal) => InitLine(_colors.Length, isHorizontal, level: _colors.Length, EntityColor.Red);

    public override void UpdateSprite()
    {
        var factory = EntityFactory.Instance!;
        _renderer.Sprite = factory.GetTrafficLight1x3Case(_level, _isHorizontal);
        for (var i = 0; i < _lights.Length; i++)
            _lights[i].Sprite = _colors[i] == _color ? factory.TrafficLight1x3Lights.Get(i) : factory.TrafficLight1x3LightOff;
    }

    protected override float OnDamaged()
    {
        _board.RemoveColor(_color);
        SetColor(_colors[^_level]);
        return base.OnDamaged();
    }
}

public static partial class Configs
{
    public const int TrafficLight1x3Score = 300;
}

/// <summary>The lamps hang on the case, so that all shakes together.</summary>
internal abstract class TrafficLight1x3Template(string drawing, float stepX, float stepY) : GroupedTemplate(drawing)
{
    public override void Build(GameObject root)
    {
        base.Build(root);
        var body = root.GetChild("Body")!;
        AddSprite(body, nameof(EntityColor.Red), "objects/signal-lamp-red", order: 1).gameObject.At(-stepX, stepY + 0.08f);
        AddSprite(body, nameof(EntityColor.Yellow), "objects/signal-lamp-off", order: 1).gameObject.At(0, 0.08f);
        AddSprite(body, nameof(EntityColor.Green), "objects/signal-lamp-off", order: 1).gameObject.At(stepX, -stepY + 0.08f);
    }
}

[Template("Entities/TrafficLight1x3")]
internal sealed class FlatTrafficLightTemplate() : TrafficLight1x3Template("objects/signal-3", stepX: 1, stepY: 0);

[Template("Entities/TrafficLight1x3/Upright")]
internal sealed class UprightTrafficLightTemplate() : TrafficLight1x3Template("objects/signal-down-3", stepX: 0, stepY: 1);
