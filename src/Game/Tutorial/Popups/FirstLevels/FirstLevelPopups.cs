/*
 * Fills the tutorial sheet for the first levels: the classes pick a demonstration and a sorting
 * order, and two of them change the flow. TutorialLevel1Popup turns pages on taps before it
 * closes, and TutorialLevel1Popup2 replaces the slide with a longer entrance. Where there is a
 * Construct, it hands over the callbacks and positions and has to come before the popup starts.
 */
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Three pages: a car is stuck, a car goes in, three cars match.</summary>
[Template("Tutorial/Level1Popup")]
public sealed class TutorialLevel1Popup : BaseTutorialPopup
{
    private Callback<int>? _onPlayCallback;
    private int _currentTutorial;

    public bool HasTutorial => _currentTutorial < 3;

    protected override int SortingOrder => 2;

    /// <param name="onPlayCallback">Gets the number of each page, from 1 on.</param>
    public void Construct(Callback<int>? onPlayCallback, Callback? onFinishedCallback)
        => (_onPlayCallback, OnFinished) = (onPlayCallback, onFinishedCallback);

    protected override float OnPlay()
    {
        // Counted up first, so the callback and the switch see 1 on the first page. The tap after
        // page 2 still finds 2 < 3 and plays on; the one after page 3 closes the sheet.
        _currentTutorial++;
        _onPlayCallback?.Invoke(_currentTutorial);
        return _currentTutorial switch
        {
            1 => Demonstration.PlayStuck(),
            2 => Demonstration.PlayDeploy(),
            _ => Demonstration.Play(),
        };
    }

    protected override void OnClick()
    {
        if (HasTutorial)
            Play();
        else
            base.OnClick();
    }
}

/// <summary>The ambulance, on a street that grows out of the board while the level's controls stay.</summary>
[Template("Tutorial/Level1Popup2")]
public sealed class TutorialLevel1Popup2 : BaseTutorialPopup
{
    private Vector3 _boardStartPos;

    protected override int SortingOrder => 10;

    public void Construct(Vector3 boardStartPos, Callback? onFinishedCallback)
        => (_boardStartPos, OnFinished) = (boardStartPos, onFinishedCallback);

    protected override void OnStart()
    {
        SoundManager.PlaySound(SoundFactory.ShowPopup);
        var character = Sheet.RectChild("Character").Sized(280, 280).Anchored(Anchor.Top, -170, BottomPositionY).Hidden()
            .With<SetCharacter>(static figure => figure.Build(CharacterAnimation.Happy));
        // The sheet is put in its final place first, just to read that as a world position. Then
        // it is shrunk to nothing at the board's place, where the animation begins.
        Sheet.Rect!.SetAnchoredPositionY(Shown);
        var place = Sheet.transform.Position;
        Sheet.Scaled(0).transform.Position = _boardStartPos;
        // The steps take 0.5 + 0.2 + 0.5 + 0.5 + 0.2 = 1.9 before Play. The character is switched
        // on after the move, so it isn't carried along in view.
        this.PlayAction(Sequence.Create(Delay.Create(0.5f), Scale.Create(Sheet, 0, 1, 0.2f), Delay.Create(0.5f),
            Move.Create(Sheet, _boardStartPos, place, 0.5f, Easers.SineOut), CallFunc.Create(() => character.SetActive(true)),
            Slide(character, BottomPositionY, 136), CallFunc.Create(Play)));
    }

    protected override float OnPlay() => Demonstration.PlayAmbulance();
}

[Template("Tutorial/Level2Popup")]
public sealed class TutorialLevel2Popup : BaseTutorialPopup
{
    protected override int SortingOrder => 4;

    public void Construct(Callback? onFinishedCallback) => OnFinished = onFinishedCallback;

    protected override float OnPlay() => Demonstration.PlayDeploy();
}

[Template("Tutorial/Level3Popup")]
public sealed class TutorialLevel3Popup : BaseTutorialPopup
{
    protected override int SortingOrder => 2;

    public void Construct(Callback? onFinishedCallback) => OnFinished = onFinishedCallback;

    protected override float OnPlay() => Demonstration.PlayAmbulance();
}

/// <summary>Three cars in the colour of the one that waits.</summary>
[Template("Tutorial/MatchingPopup")]
public sealed class TutorialMatchingPopup : BaseTutorialPopup
{
    protected override int SortingOrder => 2;

    /// <summary>
    /// Nothing sets OnFinished for this popup, so a tap closes the sheet without calling back.
    /// </summary>
    protected override float OnPlay()
    {
        // Other car types keep the pictures from Build. The colour can be set before Play, because
        // the reset there touches place, scale and tint but not the sprite.
        if (MainGame.Active && MainGame.Instance.CurrentCarType.IsColorCar())
            Demonstration.SetCarColor(MainGame.Instance.CurrentCarType.GetEntityColor());
        return Demonstration.Play();
    }
}

public sealed partial class TutorialFactory
{
    /// <summary>
    /// The names are those in the Template attributes without "Tutorial/", and have to change with
    /// them.
    /// </summary>
    public GameObject TutorialLevel1Popup => Load("Level1Popup");

    public GameObject TutorialLevel1Popup2 => Load("Level1Popup2");

    public GameObject TutorialLevel2Popup => Load("Level2Popup");

    public GameObject TutorialLevel3Popup => Load("Level3Popup");

    public GameObject TutorialMatchingPopup => Load("MatchingPopup");
}
