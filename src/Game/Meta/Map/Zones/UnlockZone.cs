using System.Collections.Generic;
using Engine;
using Nimbril.Actions;
using Pellwright;

namespace Nimbril;

/// <summary>Gate and clouds over a zone that the player has just reached: the boom lifts, and the clouds part.</summary>
public sealed class UnlockZone : Component, IPlayAnimation
{
    private const float Duration = 1.9f;

    private static readonly Curve _lifting = Curve.Parse("0:0 0.1:-4 0.5:88 0.62:78 0.72:82");
    private static readonly Curve _parting = Curve.Parse("linear 0:0 0.4:0 1.8:1");
    private static readonly Curve _leaving = Curve.Parse("0:1 1.5:1 1.62:1.1 1.85:0");

    private readonly List<SagaCloudElement> _rows = [];
    private SpriteRenderer _haze = null!;
    private GameObject _gate = null!;
    private Transform _boom = null!;

    public void Build()
    {
        _haze = SagaClouds.AddHaze(gameObject).GetComponent<SpriteRenderer>()!;
        foreach (var place in SagaClouds.RowPlaces)
        {
            _rows.Add(gameObject.Child("Clouds").At(place.X, place.Y).AddComponent<SagaCloudElement>());
            _rows[^1].Build();
        }
        _gate = gameObject.Child("Gate").At(0, SagaClouds.GatePlace.Y).With<SortingGroup>(static group => group.SortingOrder = 100);
        _boom = ZoneGate.AddPosts(_gate).transform;
        gameObject.With<SortingGroup>().Ordered(gameObject);
    }

    protected override void OnCreated()
    {
        foreach (var row in _rows)
        {
            row.RandomCloudPosition();
            row.SortingOrders.SetSortingOrder(2);
        }
    }

    public void OnOpen(Callback? onComplete)
    {
        var haze = _haze.Color;
        var opening = CallFuncFloat.Create(FloatController.CreateLerp(0, Duration, Duration), time =>
        {
            var parting = _parting.Evaluate(time);
            _boom.LocalAngle = _lifting.Evaluate(time);
            _gate.Scaled(_leaving.Evaluate(time));
            _haze.Color = haze.WithAlpha(haze.A * float.Max(0, 1 - 2 * parting));
            foreach (var row in _rows)
                row.Parting = parting;
        });
        this.PlayAction(Sequence.Create(opening, () => OnClose(onComplete)));
    }

    public void OnClose(Callback? onComplete)
    {
        UnlockComplete();
        onComplete?.Invoke();
    }

    public void UnlockComplete() => gameObject.SetActive(false);
}

[Template(Path)]
internal sealed class UnlockZoneTemplate : Template
{
    public const string Path = "Map/UnlockZone";

    public override void Build(GameObject root) => root.AddComponent<UnlockZone>().Build();
}
