/*
 * Lists the demonstrations as buttons and plays the one that is clicked. Build makes the list,
 * Exhibit fills it, and Play hides it until the demonstration closes.
 */
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>A button for every demonstration. It does for them what a level would: keep effects and waiting sounds going.</summary>
[Template("Samples/Demonstrations")]
internal sealed class DemonstrationsSample : Component, IBuildsItself, IExhibit
{
    private GameObject _list = null!;

    public void Build() => _list = gameObject.Stretched().RectChild("List").Stretched(8, 72, 8, 64).Grid(172, 48, 4, Anchor.Top);

    public void Exhibit()
    {
        var effects = new GameObject("Effects").transform;
        // Effects get the scale of the demonstration board's cells.
        effects.LocalScale *= InfoBoard.LevelScale;
        EffectHelper.Init(effects);
        // Only the names are kept; the scripts made here are dropped.
        foreach (var name in Info.CreateAll().Select(static script => script.GetType().Name))
        {
            var button = _list.RectChild(name).Image(Color.White).Button(() => Play(name));
            button.RectChild("Name").Stretched(4, 0, 4, 0).Text(name, 17, Color.Black).GetComponent<UiText>()!.AutoSize = true;
        }
    }

    private void Play(string name)
    {
        _list.SetActive(false);
        // Each click creates a fresh script by its type name. The list may be gone when the
        // callback comes, hence OrNull.
        Info.Play(Info.CreateAll().First(script => script.GetType().Name == name), () => _list.OrNull()?.SetActive(true));
    }

    protected override void OnFrame()
    {
        EffectHelper.Update();
        SoundTracker.Update();
    }
}
