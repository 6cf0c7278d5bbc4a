using Engine;

namespace Nimbril;

[SettingsEntry(60)]
internal sealed class ConnectEntry : SettingsButtonEntry
{
    private ButtonConnectFB _connect = null!;

    protected override TextID Label => TextID.Button_Fb_Connect;

    protected override string Icon => "icons/icon-people";

    protected override void OnClick() => _connect.LoginFacebook();

    public override void Build(GameObject cell)
    {
        base.Build(cell);
        _connect = cell.AddComponent<ButtonConnectFB>();
        _connect.Build(cell.transform.GetChild(0).gameObject);
    }
}
