using Engine;
using Nimbril;

/// <summary>The moves that losses have added to the next try. They stand beside the missed goal.</summary>
public sealed class FreeMoves : Component
{
    private GameObject _pack = null!;
    private UiText _number = null!;

    public void Build(GameObject row)
    {
        _pack = row.AddPack("icons/icon-add-moves", "").Sized(250, 180).Hidden();
        _number = _pack.GetComponentInChildren<UiText>(includeInactive: true)!;
        _pack.AddFreeTag(TextManager.GetText(TextID.Text_Button_Free_Coin));
    }

    public void Show(int moves)
    {
        _number.Text = PanelHelper.FormatNumberReward(moves);
        _pack.SetActive(moves > 0);
    }
}
