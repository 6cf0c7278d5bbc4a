using System.Linq;
using Engine;

namespace Nimbril;

internal sealed class ParkingJamTableCheck : ConfigCheck
{
    public override void Run()
    {
        Expect("ParkingJamReward", Configs.ParkingJamRewardDatas.Count > 0);
        for (var level = 1; level <= ParkingJamConfig.TotalLevel; level++)
        {
            // What can't be read becomes a default without a word, so a slip shows only when the level is written again.
            var line = ParkingLevelDataController.ReadLines().ElementAtOrDefault(level - 1) ?? "";
            var data = new ParkingLevelData(line);
            if (!data.IsPlayable || data.Serialize() != line)
                Log.Error($"Level {level} in {ParkingLevelDataController.Path} is missing or broken: \"{line}\".");
        }
    }
}
