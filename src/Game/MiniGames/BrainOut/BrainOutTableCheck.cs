namespace Nimbril;

internal sealed class BrainOutTableCheck : ConfigCheck
{
    public override void Run()
    {
        Expect("BrainOutReward: twice thirty", Configs.BrainOutRewardDatas.Count == 60);
        for (var level = 1; level <= BrainOutConfig.MaxLevel; level++)
        {
            Expect($"Puzzle {level}: it is there, and queues a car for each move", LevelData.LoadBrainOut(level) is { } data
                && Tutorial.Create(data) is { OnlyPush: true } queue && queue.GetCarTypes().Count == data.MoveCount);
        }
    }
}
