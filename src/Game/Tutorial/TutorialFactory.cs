using Engine;

namespace Nimbril;

/// <summary>The templates of what tutorials and hints show.</summary>
[Resource("Classic/TutorialFactory")]
public sealed partial class TutorialFactory : SingletonScriptableObject<TutorialFactory>
{
    public GameObject TutorialPopup => Load("Popup");

    public GameObject OverlayPrefab => Load("Overlay");

    public GameObject RectOverlayPrefab => Load("RectOverlay");

    public GameObject HandPrefab => Load("Hand");

    public GameObject DeployTouchPrefab => Load("DeployTouch");

    public GameObject HintCarPrefab => Load("HintCar");

    /// <summary>Points up.</summary>
    public GameObject ArrowPrefab => Load("Arrow");

    private static GameObject Load(string name) => Resources.Load<GameObject>("Tutorial/" + name)!;
}
