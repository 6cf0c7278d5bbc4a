using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>The prizes of the star chest, the lucky wheels, the piggy bank and the season pass.</summary>
public static class ReferenceStorage
{
    private static readonly PerGame<List<BaseRewardData>> _chests = new(static () => ConfigTable.ReadPrizes("OpenChest"));
    private static readonly PerGame<List<WheelSlot>> _freeWheel = new(static () => ReadWheel("LuckyWheel"));
    private static readonly PerGame<List<WheelSlot>> _paidWheel = new(static () => ReadWheel("PaidLuckyWheel"));
    private static readonly PerGame<List<BaseRewardData>> _piggyRewards = new(static () => ConfigTable.ReadRewards("PiggyPackRewards"));
    private static readonly PerGame<List<ListMileStoneData>> _seasonTracks
        = new(static () => ConfigTable.Read("SuperPassRewards", static row => new ListMileStoneData(row)));
    private static readonly PerGame<MileStonePass?> _seasonStages
        = new(static () => ConfigTable.Read("SuperPass", static row => new MileStonePass(row)).FirstOrDefault());

    public static int StarChestCount => _chests.Value.Count;
    public static List<ItemData> GetDataStarChest(int index) => _chests.Value[index].listItem;

    public static int FreeSpinCount => _freeWheel.Value.Count;
    public static List<ItemData> GetDataFreeSpin(int index) => _freeWheel.Value[index].listItem;
    public static IReadOnlyList<WheelSlot> GetWheelFreeSlots() => _freeWheel.Value;

    public static int PaidSpinCount => _paidWheel.Value.Count;
    public static List<ItemData> GetDataPaidSpin(int index) => _paidWheel.Value[index].listItem;
    public static IReadOnlyList<WheelSlot> GetWheelPaidSlots() => _paidWheel.Value;

    /// <summary>The first for a half full bank, the second for a full one.</summary>
    public static List<ItemData> GetPiggyRewardsData(int index) => _piggyRewards.Value[index].listItem;

    public static MileStonePass? MileStonePass => _seasonStages.Value;

    /// <summary>Free, silver, golden.</summary>
    public static IReadOnlyList<ListMileStoneData> MileStonePassDatas => _seasonTracks.Value;

    private static List<WheelSlot> ReadWheel(string name) => ConfigTable.Read(name, static row => new WheelSlot(row));
}
