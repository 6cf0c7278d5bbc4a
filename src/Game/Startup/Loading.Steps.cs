using Engine;
using Harrowkin.Remote;
using Harrowkin.Remote.Pellwright;
using Harrowkin.Utils;
using Nimbril.SavedGame;

namespace Nimbril;

/// <content>What the steps do, and where the player goes from here.</content>
public sealed partial class Loading
{
    private static void StartClock(bool isFirst, Callback done)
    {
        if (!isFirst)
        {
            done();
            return;
        }
        EntityHelper.LazyInit();
        GamePrefs.Init(new GameData());
        TimeHelper.Init(() => done());
    }

    /// <summary>The catalogues and tables that everything asks for.</summary>
    private static (string Name, Callback<Callback> Run)[] GetPreloads() =>
    [
        ("effects", EffectFactory.Preload!),
        ("entities", EntityFactory.Preload!),
        ("sprites", SpriteFactory.Preload!),
        ("interface", UIFactory.Preload!),
        ("levels", LevelConfig.Preload!),
        ("level settings", MainGameConfig.Preload!),
        ("features", LevelUnlockFunctionScriptableObject.Preload!),
    ];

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

    /// <summary>To the map once the player has one, else on with the level.</summary>
    private static void GoOn()
    {
        var hasMap = GamePrefs.SagaUnlocked && Game.Current.Scenes.Has(Scenes.MainMenu);
        if (!hasMap)
            MainGame.LevelType = LevelType.Saga;
        Game.Current.Scenes.Load(hasMap ? Scenes.MainMenu : Scenes.MainGame);
    }
}
