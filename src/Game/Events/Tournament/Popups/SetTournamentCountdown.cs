using Engine;
using Pellwright.Server;

namespace Nimbril;

/// <summary>
/// Lets the countdown on its object run to the tournament's end. It asks at every showing: a popup outlives a tournament.
/// </summary>
public sealed class SetTournamentCountdown : Component
{
    protected override void OnEnabled()
    {
        var countdown = GetComponent<TimeCountdown2>()!;
        countdown.OnFinish = ShowEnded;
        countdown.FinishTime = ServerHelper.TournamentEndTime;
        if (countdown.Finished)
            ShowEnded();

        void ShowEnded() => countdown.Text = TextManager.GetText(TextID.Ended);
    }
}
