using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Pellwright;

namespace Game.Tests;

/// <summary>A scene with a camera, and a popup that writes down what it hears.</summary>
public abstract class PopupTest : GameTest
{
    protected PopupTest()
        : base(withShippedAssets: true)
    {
        new GameObject("Camera").With<Camera>().With<DesignCamera>();
        Step();
    }

    internal static List<string> Heard => _heard.Value;

    private static readonly PerGame<List<string>> _heard = new(() => []);

    /// <summary>Long enough for any popup to come or go.</summary>
    protected void Settle() => Wait(0.5);

    protected void Wait(double seconds)
    {
        for (; seconds > 0; seconds -= 0.05)
            Step(0.05);
    }

    protected void Press(Key key)
    {
        Host.Input.Press(key);
        Step();
    }

    protected static T Get<T>() where T : class => PanelHelper.GetInstance<T>()!;

    /// <summary>The part of a popup that has the name.</summary>
    protected static GameObject Part(IGameObject popup, string name)
        => popup.gameObject.GetComponentsInChildren<Transform>(includeInactive: true).First(part => part.Name == name).gameObject;

    protected static string TextOf(IGameObject popup, string name)
        => Part(popup, name).GetComponentInChildren<UiText>(includeInactive: true)!.Text;
}

public interface IDiary : IPopup;

[Popup(typeof(IDiary))]
public sealed class Diary : BasePopup, IDiary
{
    protected override void Build(GameObject popup) => popup.Panel(400, 300).CloseButton();

    public override void OnOpenPopup() => Write("opens");

    public override void OnOpenComplete() => Write("is open");

    public override void OnClosePopup(bool viaButton) => Write(viaButton ? "closes by button" : "closes");

    public override void OnCloseComplete() => Write("is closed");

    private static void Write(string line) => PopupTest.Heard.Add($"{line} {(UserInput.Enabled ? "" : "(input off)")}".Trim());
}
