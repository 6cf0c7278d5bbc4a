using System;
using Engine;

namespace Nimbril;

[HomeIcon(HomeSide.Right, 60)]
public sealed class IconSafePack : BaseIconSaga
{
    private GameObject _full = null!;

    public override Type PopupType => typeof(ISafePack);

    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.PiggyPack;

    protected override void Build(GameObject plate)
    {
        WaitingBadge.AddTo(plate, static () => GamePrefs.IsNoticeFullPiggy);
        var text = AddCaption(plate);
        PanelHelper.SetText(text, TextID.Full);
        _full = text.transform.Parent!.gameObject;
        _full.GetComponent<Image>()!.Sprite = Resources.Load<Sprite>("ui/badge");
        Messenger.AddListener(EventID.BuyPiggyPack, OnBought);
    }

    public override void OnClickButton() => PanelHelper.ShowPiggyPack(null);

    protected override void SetActiveIcon()
    {
        base.SetActiveIcon();
        _full.SetActive(GamePrefs.PiggyCoins >= Configs.FullPiggyPack);
    }

    private void OnBought()
    {
        if (this.Exists())
            SetActive(_CanActive);
    }
}
