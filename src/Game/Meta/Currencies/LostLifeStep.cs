using Engine;

namespace Nimbril;

/// <summary>
/// Whoever closes the window in the middle of a level has lost its life, and is told so when he comes back. That is a short tip, so it
/// comes after the popups, which would draw his eyes away.
/// </summary>
[MenuStep(890)]
internal sealed class LostLifeStep : MenuStep
{
    private const string AtStakeKey = "life_at_stake";

    /// <summary>The level was played since the last start, and its end has been seen.</summary>
    private static readonly PerGame<bool> _isSeen = new();

    public override bool IsDue => LocalPrefs.GetBool(AtStakeKey);

    public override void Run(Callback done)
    {
        if (!_isSeen.Value)
            PanelHelper.ShowNoticeMessage(TextID.Message_Life_Lost);
        SetAtStake(false);
        done();
    }

    /// <summary>True while a level is played that has cost a life.</summary>
    public static void SetAtStake(bool isAtStake)
    {
        _isSeen.Value = true;
        if (LocalPrefs.GetBool(AtStakeKey) != isAtStake)
            LocalPrefs.SetBool(AtStakeKey, isAtStake);
    }
}
