using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <content>Each pair has its own colour and sign, and lights that pulse.</content>
public sealed partial class Teleporter
{
    public static readonly FloatDiagram LedAlphaDiagram = new(0, 0, 0.5f, 0.5f, 1, 0);

    private static readonly PerGame<int> _pairCount = new();

    private SpriteRenderer _baseRenderer = null!;
    private SpriteRenderer _ledRenderer = null!;
    private GameObject _belowEffect = null!;
    private GameObject _frontEffect = null!;

    protected override void OnCreate()
    {
        _baseRenderer = gameObject.GetChild("Body")!.GetComponent<SpriteRenderer>()!;
        _ledRenderer = gameObject.GetChild("Lights")!.GetComponent<SpriteRenderer>()!;
        _belowEffect = gameObject.GetChild("Below")!;
        _frontEffect = gameObject.GetChild("Front")!;
        _ledRenderer.gameObject.SetActive(false);
    }

    private void Pair(Teleporter other)
    {
        (_other, other._other) = (other, this);
        // The third pair looks least like the first two.
        var index = _pairCount.Value switch { 2 => 3, 3 => 2, var count => count };
        _pairCount.Value++;
        SetLook(index);
        other.SetLook(index);
    }

    private void SetLook(int index)
    {
        SetSprites(EntityFactory.Instance!.GetTeleporterBase(index), EntityFactory.Instance.GetTeleporterLed(index));
        var color = EffectFactory.Instance!.GetTeleporterEffectColor(index);
        _belowEffect.GetComponent<ParticleSystem>()!.StartColor = color;
        _frontEffect.GetComponent<ParticleSystem>()!.StartColor = color;
    }

    public void SetSprites(Sprite? baseSprite, Sprite? ledSprite) => (_baseRenderer.Sprite, _ledRenderer.Sprite) = (baseSprite, ledSprite);

    /// <summary>It rises before whoever stands on the pad.</summary>
    private void PlaceFrontEffect()
    {
        _frontEffect.transform.SetParent(transform.Parent);
        _frontEffect.GetComponent<ParticleSystem>()!.SortingOrder = SortingOrders.GetObject(Row) + 1;
    }

    public override void SetSortingLayerID(int sortingLayerID)
    {
        base.SetSortingLayerID(sortingLayerID);
        _frontEffect.GetComponent<ParticleSystem>()!.SortingLayerId = sortingLayerID;
    }

    public override void OnPlay(bool isTutorial)
    {
        _ledRenderer.gameObject.SetActive(true);
        _ledRenderer.PlayAction(Repeat.Create(Fade.Create(_ledRenderer, DiagramFloatController.Create(LedAlphaDiagram, duration: 1))));
    }
}
