using System.Linq;

namespace Nimbril;

internal sealed class SeasonPassTableCheck : ConfigCheck
{
    public override void Run()
    {
        var table = ReferenceStorage._SuperPassScriptableObject;
        var (tracks, stages) = (table.listMileStonePassDatas, table.mileStonePass?.mileStone.Count);
        Expect("SuperPass: three tracks with a reward for every stage",
            tracks.Length == 3 && tracks.All(track => track.listMileStone.Count == stages));
    }
}
