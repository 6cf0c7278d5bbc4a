using System.Linq;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>An icon to which the points of won levels fly.</summary>
internal interface ICollectsPoints
{
    bool activeInHierarchy { get; }

    /// <summary>Won since the home screen was last seen, and booked already.</summary>
    int WonPoints { get; set; }

    void Collect(int points, Vector3 position);
}

/// <summary>Shows the icons of the running events, and lets the points won since the last visit fly to all of them together.</summary>
[MenuStep(205)]
internal sealed class EventIconsStep : MenuStep
{
    private const float FlightDelay = 0.25f;

    private BaseIconEvent[] _icons = [];
    private ICollectsPoints[] _collectors = [];

    public override void Run(Callback done)
    {
        var all = PanelHelper.GetSagaIcon(parent: null, autoSpaw: false)?.gameObject
            .GetComponentsInChildren<BaseIconSaga>(includeInactive: true) ?? [];
        (_icons, _collectors) = ([.. all.OfType<BaseIconEvent>()], [.. all.OfType<ICollectsPoints>()]);
        ShowFrom(0, () => FlyPoints(done));
    }

    private void ShowFrom(int index, Callback done)
    {
        if (index < _icons.Length)
            _icons[index].LoadAndRefresh(() => ShowFrom(index + 1, done));
        else
            done();
    }

    private void FlyPoints(Callback done)
    {
        var flights = _collectors.Where(static icon => icon.activeInHierarchy && icon.WonPoints > 0)
            .Select(static icon => (Icon: icon, Points: icon.WonPoints)).ToList();
        foreach (var icon in _collectors)
            icon.WonPoints = 0;
        if (flights.Count == 0)
        {
            done();
            return;
        }
        MainMenu.Instance!.DelayCallFunc(FlightDelay, UserInput.HoldUntil(MainMenu.Instance, () =>
        {
            foreach (var (icon, points) in flights.Where(static flight => flight.Icon.activeInHierarchy))
                icon.Collect(points, Camera.Main!.transform.Position with { Z = 0 });
            done();
        }));
    }
}
