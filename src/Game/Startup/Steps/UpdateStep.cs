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
        // Without an answer nobody knows whether it still has to be, and the store may be out of reach as well.
        if (isRequired || (RemoteConfig.IsFetched && RemoteConfig.IsForceUpdate(Configs.CurrentVersion)))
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
