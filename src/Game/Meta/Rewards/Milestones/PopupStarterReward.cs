using System.Collections.Generic;
using Engine;
using Nimbril;
using Pellwright;

public interface IStarterReward : IPopup;

/// <summary>A track of rewards for stars.</summary>
[Popup(typeof(IStarterReward))]
public sealed class PopupStarterReward : PrizePopup, IStarterReward
{
    private readonly List<ItemStarterReward> _itemDailies = [];

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(620, 950);
        panel.Ribbon(TextID.TitleRewardsPass);
        panel.CloseButton();
        var steps = panel.RectChild("Steps").Stretched(top: 92, bottom: 40).Column(10);
        for (var i = 0; i < Configs.NumberItemStartReward; i++)
        {
            _itemDailies.Add(steps.RectChild($"Step{i + 1}").AddComponent<ItemStarterReward>());
            _itemDailies[i].Build();
        }
    }

    protected override void OnStarted()
    {
        var (stars, unlocked) = (GamePrefs.StartRewardStars, MainMenu.GetIndexUnlock());
        for (var i = 0; i < _itemDailies.Count; i++)
        {
            var data = Configs.StarterRewardDatas[i];
            var isComplete = i <= unlocked && stars >= data.numberRequire;
            _itemDailies[i].SetData(data, i + 1, stars, i <= unlocked, isComplete,
                isComplete && GamePrefs.IsClaimedStartReward(i), OnClaim);
            if (isComplete)
                stars -= data.numberRequire;
        }
    }

    private void OnClaim(int index)
    {
        AllowClaims(false);
        StepAside(() =>
        {
            var data = Configs.StarterRewardDatas[index];
            GamePrefs.SetClaimedStartReward(index, true);
            PanelHelper.ShowReward(data.itemType, data.numberReward,
                () => PlayOpenAnimationCallback(() => _itemDailies[index].SetClaimed(() => AllowClaims(true))));
            PanelReward.SaveWithOlderGame();
        });
    }

    private void AllowClaims(bool isAllowed)
    {
        IsBusy = !isAllowed;
        _itemDailies.ForEach(step => step.CanClaim = isAllowed);
    }
}
