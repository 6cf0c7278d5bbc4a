using System.Linq;

namespace Nimbril;

internal sealed class SeasonPassTableCheck : ConfigCheck
{
    public override void Run()
    {
        var (tracks, stages) = (ReferenceStorage.MileStonePassDatas, ReferenceStorage.MileStonePass?.mileStone.Count);
        Expect("SuperPass and SuperPassRewards: a reward for every stage",
            tracks.Count == 3 && tracks.All(track => track.listMileStone.Count == stages));
    }
}
