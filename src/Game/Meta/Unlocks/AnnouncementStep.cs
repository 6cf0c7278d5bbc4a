using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

[MenuStep(345, MenuStepKind.Budgeted)]
internal sealed class AnnouncementStep : MenuStep
{
    public override void Run(Callback done) => MainMenu.Instance!.StartCheckUnlockFunction(done);
}

/// <summary>What the next level teaches by itself is the player's without a word. Only the gift that comes with it is shown.</summary>
[MenuStep(155, MenuStepKind.Must)]
internal sealed class TaughtFeaturesStep : MenuStep
{
    public override void Run(Callback done)
    {
        var table = LevelUnlockFunctionScriptableObject.Instance!;
        List<ItemData> gifts = [];
        foreach (var data in Feature.All.Where(static feature => feature.IsTaught)
            .Select(feature => table.GetUnlockFunctionData(feature.Data.unlockFunctionType))
            .Where(static data => data.Level < GamePrefs.MaxLevel && !GamePrefs.IsFunctionUnlocked2(data.unlockFunctionType)))
        {
            if (data.Grant() is { } gift)
                gifts.Add(gift);
            GamePrefs.SetFunctionUnlocked(data.unlockFunctionType);
        }
        if (gifts.Count == 0)
            done();
        else
            PanelHelper.ShowReward2(gifts, done);
    }
}
