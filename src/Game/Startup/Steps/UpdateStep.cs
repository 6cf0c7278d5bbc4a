using Engine;

namespace Nimbril;

/// <summary>The player may go on with the old version; he is asked again at the next start.</summary>
[LoadingStep(600)]
internal sealed class UpdateStep : LoadingStep
{
    public override float? TimeLimit => null;

    public override void Run(Callback done)
    {
        var required = LocalPrefs.RequireUpdateVersion;
        var isRequired = required.Length > 0 && Helper.CompareVersion(required, Device.Version) > 0;
        if (!isRequired)
            LocalPrefs.DeleteKey(LocalKeys.RequireUpdateVersion);
        if (isRequired || RemoteConfig.IsForceUpdate(Configs.CurrentVersion))
            ShowUpdate(TextID.Message_Update, done);
        else
            done();
    }

    public static void ShowUpdate(TextID message, Callback done)
        => PanelHelper.ShowPopupConfirm(TextID.Title_Update, message, TextID.Text_Button_Update,
            () =>
            {
                Configs.OpenAppStore();
                done();
            }, done);
}
