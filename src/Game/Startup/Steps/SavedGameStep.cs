using Engine;
using Nimbril.SavedGame;

namespace Nimbril;

/// <summary>The older saved game, which <see cref="PlayerStep"/> builds on.</summary>
[LoadingStep(750)]
internal sealed class SavedGameStep : LoadingStep
{
    private static readonly PerGame<SyncResult> _result = new();

    /// <summary>What a cloud has had to say in this pass.</summary>
    public static SyncResult Result { get => _result.Value; set => _result.Value = value; }

    public override void Run(Callback done)
    {
        Result = SyncResult.None;
        if (GameDataManager.Initialized)
            GameDataManager.Synchronize(onlySameUserID: false, OnLoaded);
        else
            GameDataManager.Init(OnLoaded);

        void OnLoaded(SyncResult result)
        {
            Result = result;
            done();
        }
    }
}
