using Engine;
using Harrowkin.Remote;
using Harrowkin.Remote.Pellwright;
using Harrowkin.Utils;
using Nimbril.SavedGame;
using Pellwright.Server;

namespace Nimbril;

/// <content>What the steps do, and where the player goes from here.</content>
public sealed partial class Loading
{
    private static readonly PerGame<int?> _startLevel = new();

    /// <summary>For trying the game out: the next player who is loaded jumps to this level.</summary>
    public static int? StartLevel { get => _startLevel.Value; set => _startLevel.Value = value; }

    private static void StartClock(bool isFirst, Callback done)
    {
        if (!isFirst)
        {
            done();
            return;
        }
        Cached.Init();
        TimeHelper.Init(() => done());
    }

    /// <summary>The catalogues and tables that everything asks for. Together they take less than a frame.</summary>
    private static void Preload(Callback done)
    {
        Callback<Callback>[] preloads =
        [
            EffectFactory.Preload, EntityFactory.Preload, SpriteFactory.Preload, UIFactory.Preload,
            LevelConfig.Preload, MainGameConfig.Preload, LevelUnlockFunctionScriptableObject.Preload,
        ];
        var left = preloads.Length;
        foreach (var preload in preloads)
        {
            preload(() =>
            {
                if (--left == 0)
                    done();
            });
        }
    }

    /// <summary>The player may go on with the old version; he is asked again at the next start.</summary>
    private static void OfferUpdate(Callback done)
    {
        var required = LocalPrefs.RequireUpdateVersion;
        var isRequired = required.Length > 0 && Helper.CompareVersion(required, Device.Version) > 0;
        if (!isRequired)
            LocalPrefs.DeleteKey("ruv");
        if (isRequired || RemoteConfig.IsForceUpdate(Configs.CurrentVersion))
            ShowUpdate(TextID.Message_Update, done);
        else
            done();
    }

    private static void ShowUpdate(TextID message, Callback done)
        => PanelHelper.ShowPopupConfirm(TextID.Title_Update, message, TextID.Text_Button_Update,
            () =>
            {
                Configs.OpenAppStore();
                done();
            }, done);

    private static void LoadPlayer(Callback done)
    {
        var gameData = new GameData();
        LocalPrefs.Init(gameData);
        GamePrefs.Init(gameData);
        UserData.Init(ServerHelper.UserID, result =>
        {
            GamePrefs.InstallTime ??= TimeHelper.GlobalFirstOpenDateTime;
            if (StartLevel is { } level)
                GamePrefs.JumpToLevel(level);
            StartLevel = null;
            if (result == SyncCloudResult.RequireUpdateVersion)
                ShowUpdate(TextID.Message_Saved_Game_Needs_Update, done);
            else
                done();
        });
    }

    private static void StartServices(bool isFirst, Callback done)
    {
        if (isFirst)
        {
            Manager.Instance.Init(GamePrefs.MaxLevel > 1);
            SoundManager.Init();
            Cached.Init();
            ServiceLocator.SharedInstance.RegisterService<IRemoteService, LocalRemoteService>();
            ServiceLocator.SharedInstance.RegisterService<IPellwrightRemote, PellwrightRemoteService>();
        }
        done();
    }

    /// <summary>A new player goes from level to level.</summary>
    internal static bool HasMap => GamePrefs.SagaUnlocked && Game.Current.Scenes.Has(Scenes.MainMenu);

    /// <summary>To the map once the player has one, else on with the level.</summary>
    private static void GoOn()
    {
        if (HasMap)
            TransitionManager.LoadMainMenu();
        else
            GameController.PlayCurrentLevel();
    }
}
