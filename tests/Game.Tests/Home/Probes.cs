using System;
using System.Collections.Generic;
using Engine;
using Nimbril;

namespace Game.Tests.Home;

/// <summary>Steps, offers and icons that every test's game finds, but that do nothing until a test switches them on.</summary>
internal static class Probes
{
    private static readonly PerGame<HashSet<string>> _due = new(static () => []);
    private static readonly PerGame<List<string>> _shown = new(static () => []);
    private static readonly PerGame<DateTime?> _endTime = new();

    public static HashSet<string> Due => _due.Value;

    public static List<string> Shown => _shown.Value;

    public static DateTime? EndTime { get => _endTime.Value; set => _endTime.Value = value; }

    public static bool IsDue(object probe) => Due.Contains(probe.GetType().Name);

    public static void Show(object probe, Callback? done)
    {
        Shown.Add(probe.GetType().Name);
        PanelHelper.OpenPopup<IDiary>(done);
    }
}

internal abstract class MenuProbe : MenuStep
{
    public override bool IsDue => Probes.IsDue(this);

    public override void Run(Callback done) => Probes.Show(this, done);
}

[MenuStep(101, MenuStepKind.Must)]
internal sealed class Must1 : MenuProbe;

[MenuStep(301, MenuStepKind.Must)]
internal sealed class Must2 : MenuProbe;

[MenuStep(302, MenuStepKind.Must)]
internal sealed class Must3 : MenuProbe;

[MenuStep(303, MenuStepKind.Must)]
internal sealed class Mute : MenuProbe
{
    public override void Run(Callback done)
    {
        done();
        done();
    }
}

[MenuStep(304, MenuStepKind.Must)]
internal sealed class Broken : MenuProbe
{
    public override void Run(Callback done) => throw new InvalidOperationException();
}

[MenuStep(305, MenuStepKind.Must)]
internal sealed class Leaving : MenuProbe
{
    public override void Run(Callback done)
    {
        TransitionManager.LoadMainGame();
        done();
    }
}

[MenuStep(421, MenuStepKind.Budgeted)]
internal sealed class Gift : MenuProbe;

[MenuStep(501, MenuStepKind.EventStart)]
internal sealed class Event1 : MenuProbe;

[MenuStep(502, MenuStepKind.EventStart)]
internal sealed class Event2 : MenuProbe;

internal abstract class OfferProbe : HomeOffer
{
    public override bool IsDue => Probes.IsDue(this);

    public override void Run(Callback done) => Probes.Show(this, done);
}

[HomeOffer(1)]
internal sealed class Offer1 : OfferProbe;

[HomeOffer(2, InTurn = true)]
internal sealed class Turn1 : OfferProbe;

[HomeOffer(3, InTurn = true)]
internal sealed class Turn2 : OfferProbe;

[HomeIcon(HomeSide.Right, 1)]
internal sealed class ProbeIcon : BaseIconSagaHasCountdown
{
    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.Hint;

    public override Type PopupType => typeof(IDiary);

    protected override Sprite? _SpriteIcon => Resources.Load<Sprite>("icons/icon-gift");

    protected override bool _CanActive => Probes.IsDue(this);

    protected override DateTime? _EndTime => Probes.EndTime;

    public override void OnClickButton() => OpenPopup<IDiary>();
}

internal abstract class FeatureProbe(UnlockFunctionType type, int level) : Feature
{
    public override UnlockFunctionData Data => new(type, level, TextID.Blank_Text, TextID.Blank_Text);

    public override bool IsOn => Probes.IsDue(this);

    public override string Icon => "gift";
}

/// <summary>Leads to <see cref="ProbeIcon"/>.</summary>
internal sealed class FeatureWithIcon() : FeatureProbe(UnlockFunctionType.Hint, 9);

internal sealed class FeatureWithoutIcon() : FeatureProbe(UnlockFunctionType.UITarget, 10);
