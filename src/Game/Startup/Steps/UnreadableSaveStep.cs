using Engine;

namespace Nimbril;

/// <summary>The saved game is there but could not be read: the player decides whether to play without saving.</summary>
[LoadingStep(1010)]
internal sealed class UnreadableSaveStep : LoadingStep
{
    public override bool IsDue => UserData.IsUnreadable;

    public override float? TimeLimit => null;

    public override void Run(Callback done)
        => PanelHelper.ShowPopupConfirmOption(TextID.Title_Save_Unreadable, TextID.Message_Save_Unreadable, Game.Current.Quit, done,
            TextID.Text_Button_Quit, TextID.Text_Button_Play_On, done);
}
