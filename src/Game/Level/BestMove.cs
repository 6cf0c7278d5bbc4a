using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>
/// Where a tutorial or a hint would have the player tap next, so that a script can play a level without knowing it.
/// </summary>
internal sealed class BestMove : Component, IScriptTarget
{
    public Vector3? Place
    {
        get
        {
            if (Info.Active || TutorialPopup.WaitsForTap || Helper.FindComponent<DialogueManager>() is { IsOpen: true })
                return Vector3.Zero;
            if (!MainGame.Instance.Interactable)
                return null;
            if (MainGame.Instance.Tutorial is { StepCell: { } guided } tutorial)
                return (tutorial as TutorialBooster)?.AwaitedButton?.Center ?? guided.Position;
            var board = Board.Instance;
            var color = MainGame.Instance.CurrentCarType.GetEntityColor();
            return (board.GetHint(color, isSmart: true, out _, []) ?? board.GetPlace(color))?.Position;
        }
    }
}
