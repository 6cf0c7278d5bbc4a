namespace Nimbril;

internal sealed class LevelConfigCheck : ConfigCheck
{
    public override void Run() => Expect("LevelConfig", LevelConfig.Instance is not null);
}
