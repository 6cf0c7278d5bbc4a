using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Tells the player, over whatever is shown, that the disk doesn't take the progress.</summary>
public static class SavingNotice
{
    private const float Height = 150;
    private const float MoveTime = 0.35f;

    /// <summary>In the next frame: the disk may refuse while a scene is being built.</summary>
    public static void Show() => Game.Current.Post(Build);

    private static void Build()
    {
        var text = TextManager.GetText(TextID.Message_Saving_Failed);
        var screen = GameObject.CreateRect("SavingNotice").With<Canvas>(canvas => canvas.SortingOrder = short.MaxValue)
            .With<CanvasScaler>();
        screen.KeepAcrossScenes();
        // In a wide window a lesson speaks in the middle.
        var plate = screen.RectChild("Frame").With<WideFrame>().RectChild("Plate").Image("ui/notice").Sized(660, Height)
            .Anchored(Screen.IsWide ? Anchor.TopLeft : Anchor.Top, Screen.IsWide ? 20 : 0, Height);
        plate.RectChild("Text").Stretched(40, 12, 40, 20).Text(text, 28, Color.White);

        var rect = plate.Rect!;
        var away = rect.AnchoredPosition;
        var shown = away - new Vector2(0, Height + 20);
        plate.PlayAction(Sequence.Create(
            Move(away, shown, Easers.BackOut), Delay.Create(ReadingTime.Of(text)), Move(shown, away, Easers.BackIn), screen.Destroy));

        ActionX Move(Vector2 from, Vector2 to, Easer easer)
            => AnchoredMove.Create(rect, LerpVector2Controller.Create(from, to, MoveTime, easer));
    }
}
