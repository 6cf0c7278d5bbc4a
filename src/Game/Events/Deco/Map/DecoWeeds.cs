using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>What covers the ground of a new edition. It is swept away from the front to the back.</summary>
[Template("Map/DecoWeeds")]
internal sealed class DecoWeeds : Component, IBuildsItself, IExhibit
{
    private const string Covered = "lv0_close", Cleared = "lv0_open";

    /// <summary>From back to front.</summary>
    private static readonly Vector2[] _places =
    [
        new(-2.4f, 1.2f), new(2.3f, 1.1f), new(-0.9f, 0.4f), new(1, 0.2f), new(-2.7f, -0.5f), new(2.8f, -0.6f), new(-1.3f, -1.2f),
        new(1.6f, -1.5f), new(-2.6f, -2.3f), new(2.7f, -2.6f), new(-1.1f, -2.9f), new(1, -3.3f), new(-2.4f, -4), new(2.4f, -4.2f),
        new(-0.4f, -4.7f), new(-2.5f, -5.6f), new(1.6f, -5.7f),
    ];

    private Figure _figure = null!;

    public void Build()
        => _figure = gameObject.With<SortingGroup>(static group => group.SortingOrder = (int)DecoOrder.Weeds).AddComponent<Figure>();

    public void Exhibit() => PanelHome.LoadDecoSimulationAssetBundle(_ => Cover());

    public void Cover()
    {
        if (_figure.Clips.Count == 0)
            Plant();
        _figure.Play(Covered);
    }

    public void Clear(Callback then)
    {
        SoundManager.PlaySound(SoundFactory.DecoSweep);
        _figure.Play(Cleared, onEnd: () => then());
    }

    /// <summary>Not before it is shown: the template is made while the bundle with the drawings is still being read.</summary>
    private void Plant()
    {
        var cleared = new Clip(Cleared);
        for (var i = 0; i < _places.Length; i++)
        {
            var (name, start) = ($"Weed{i}", 0.05f + (_places.Length - 1 - i) * 0.06f);
            gameObject.Child(name).At(_places[i].X, _places[i].Y).Painted($"weeds-{1 + i % 3}", (DecoOrder)i);
            cleared.Add(name, ClipProperty.Scale, $"0:1 {start:F2}:1 {start + 0.12f:F2}:1.2 {start + 0.35f:F2}:0");
            cleared.Add(name, ClipProperty.Y, $"0:0 {start:F2}:0 {start + 0.35f:F2}:0.9");
        }
        _figure.Clips.AddRange([new Clip(Covered), cleared]);
    }
}
