using System;
using System.Collections.Generic;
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

    private static IEnumerable<BaseIconSaga> All => PanelHelper.GetSagaIcon(parent: null, autoSpaw: false)?.gameObject
        .GetComponentsInChildren<BaseIconSaga>(includeInactive: true) ?? [];

    public override void Run(Callback done) => Show(static _ => true, () => FlyPoints(done));

    /// <summary>One after the other, as each may wait for its bundles.</summary>
    internal static void Show(Func<BaseIconEvent, bool> isMeant, Callback done)
    {
        var icons = new Queue<BaseIconEvent>(All.OfType<BaseIconEvent>().Where(isMeant));
        ShowNext();

        void ShowNext()
        {
            if (icons.TryDequeue(out var icon))
                icon.LoadAndRefresh(ShowNext);
            else
                done();
        }
    }

    private static void FlyPoints(Callback done)
    {
        var collectors = All.OfType<ICollectsPoints>().ToList();
        var flights = collectors.Where(static icon => icon.activeInHierarchy && icon.WonPoints > 0)
            .Select(static icon => (Icon: icon, Points: icon.WonPoints)).ToList();
        foreach (var icon in collectors)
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
