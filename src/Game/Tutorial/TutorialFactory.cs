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

    /// <summary>The picture of a deployer, for a lesson without a board.</summary>
    public GameObject DeployPrefab => Load("Deploy");

    /// <summary>The frame around a lane.</summary>
    public GameObject DeployHighlightPrefab => Resources.Load<GameObject>("Board/DeployHighlight")!;

    public GameObject TickPrefab => Load("Tick");

    /// <summary>The cross for a touch that leads nowhere.</summary>
    public GameObject WrongActionPrefab => Load("WrongAction");

    public GameObject DeployTouchPrefab => Load("DeployTouch");

    public GameObject HintCarPrefab => Load("HintCar");

    /// <summary>Points up.</summary>
    public GameObject ArrowPrefab => Load("Arrow");

    /// <summary>The stage of a demonstration.</summary>
    public GameObject InfoPrefab => Resources.Load<GameObject>(InfoTemplate.Path)!;

    private static GameObject Load(string name) => Resources.Load<GameObject>("Tutorial/" + name)!;
}
