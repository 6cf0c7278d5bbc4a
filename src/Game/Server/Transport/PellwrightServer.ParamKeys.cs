namespace Pellwright.Server;

public sealed partial class PellwrightServer
{
    /// <summary>The names of the members of requests and replies.</summary>
    public static class ParamKeys
    {
        public const string ID = "id";
        public const string UserID = "uid";
        public const string UserIDs = "uids";
        public const string DeviceID = "did";
        public const string Platform = "plf";
        public const string Language = "lan";
        public const string AppVersion = "ver";
        public const string FacebookID = "fid";
        public const string FacebookName = "fna";
        public const string FacebookAvatarURL = "fav";
        public const string LinkType = "typ";
        public const string LinkID = "lid";
        public const string Key = "key";
        public const string Keys = "keys";
        public const string Value = "val";
        public const string KeyValues = "kvs";
        public const string MaxLevel = "mlv";
        public const string Stars = "sta";
        public const string Zone = "zne";
        public const string Top = "top";
        public const string Around = "ard";
        public const string GroupMax = "gmx";
        public const string Country = "nation";
        public const string CommandID = "cid";
        public const string CommandIDs = "cids";
        public const string Command = "cmd";
        public const string GiftCode = "giftCode";
        public const string Title = "title";
        public const string Message = "msg";
        public const string Rewards = "rewards";
        public const string Conditions = "conditions";
        public const string Limit = "limit";
        public const string Redeemed = "redeemed";
        public const string CreatedTime = "createdAt";
        public const string ExecutedTime = "execAt";
        public const string State = "state";
        public const string MailID = "mid";
        public const string TournamentID = "tid";
        public const string TableID = "tab";
        public const string TournamentType = "tt";
        public const string StartTime = "st";
        public const string JoinTime = "jt";
        public const string EndTime = "et";
        public const string RewardTime = "rt";
        public const string JoinPoints = "jp";
        public const string Top1Rewards = "r1";
        public const string Top2Rewards = "r2";
        public const string Top3Rewards = "r3";
        public const string TopRewards = "r4";
        public const string TopCount = "tc";
        public const string AllRewards = "r5";
        public const string Capacity = "ca";
        public const string RequiredAppVersion = "ra";
        public const string RequiredIOSAppVersion = "ra2";
        public const string RequiredLevel = "rl";
        public const string Rank = "rank";
        public const string RankingPoints = "rp";
        public const string TotalIAP = "iap";
        public const string MinPoints = "mip";
        public const string MaxPoints = "map";
        public const string UserCount = "cnt";
        public const string LinkURL = "link";
        public const string AdID = "aid";
        public const string From = "frm";
        public const string To = "to";
    }
}
