using System;
using Pellwright.Server;

namespace Nimbril;

/// <summary>The tournament: a ranking at a table of players whom the server has put together.</summary>
public sealed class TournamentSaveData : EventRecord
{
    private string? _userID = "";
    private string? _tournamentID = "";
    private string? _tableID = "";
    private int _tournamentState;
    private int _points;
    private bool _boughtOffer;
    private bool _boughtOffer2;
    private int _paidRank;

    public string? UserID { get => _userID; set => Set(ref _userID, value); }
    public string? TournamentID => _tournamentID;
    public string? TableID { get => _tableID; set => Set(ref _tableID, value); }
    public TournamentState TournamentState { get => (TournamentState)_tournamentState; set => Set(ref _tournamentState, (int)value); }
    public int Points { get => _points; set => Set(ref _points, value); }
    public bool BoughtOffer { get => _boughtOffer; set => Set(ref _boughtOffer, value); }
    public bool BoughtOffer2 { get => _boughtOffer2; set => Set(ref _boughtOffer2, value); }

    /// <summary>0 before a prize was paid. After that, as the clock may have been ahead, only a better one is.</summary>
    public int PaidRank { get => _paidRank; set => Set(ref _paidRank, value); }

    /// <summary>Begins the tournament that the server has announced, or goes on with it.</summary>
    /// <param name="rewardTime">Until then its prize can be had.</param>
    public void Construct(int id, string tournamentID, TournamentState state, DateTime? rewardTime = null)
    {
        Construct(id, rewardTime);
        if (_tournamentID != tournamentID || TournamentState == TournamentState.None)
            (_tournamentID, TableID, Points, PaidRank, TournamentState) = (tournamentID, "", 0, 0, state);
    }

    /// <summary>What was bought for the last one stays bought.</summary>
    public override void Construct(int id, DateTime? endTime)
    {
        var (hasOffer, hasOffer2) = (_boughtOffer, _boughtOffer2);
        base.Construct(id, endTime);
        (BoughtOffer, BoughtOffer2) = (hasOffer, hasOffer2);
    }

    /// <summary>The next one may begin at once.</summary>
    public void Leave() => (UserID, TableID, TournamentState) = ("", "", TournamentState.None);

    private bool HasTable => !string.IsNullOrEmpty(_tableID);

    protected override void Reopen()
    {
        if (TournamentState >= TournamentState.Ended && !string.IsNullOrEmpty(_tournamentID))
            TournamentState = HasTable ? TournamentState.Joined : TournamentState.Introduced;
    }

    /// <summary>The record's own end is that of the prizes, some days after the race.</summary>
    protected override bool GoesOn => ServerHelper.CurrentTournament is { Ended: false };

    protected override bool IsOwed
        => HasTable && TournamentState is not (TournamentState.None or TournamentState.ClaimedOrCongratulated) && TimeHelper.Now < EndTime;

    protected override bool IsIdKept => false;

    protected override void Exchange(Fields fields)
    {
        fields.ID("a", ref _userID);
        fields.ID("b", ref _tournamentID);
        fields.ID("c", ref _tableID);
        fields.Number("f", ref _tournamentState);
        fields.Number("g", ref _points, MergeRule.Greater);
        fields.Mark("h", ref _boughtOffer);
        fields.Mark("k", ref _boughtOffer2);
        fields.EndTime("t");
        fields.Number("r", ref _paidRank);
    }

    protected override void LogFields()
    {
        StringHelper.CheckAdd("userID", _userID);
        StringHelper.CheckAdd("tournamentID", _tournamentID);
        StringHelper.CheckAdd("tableID", _tableID);
        StringHelper.Add("tournamentState", TournamentState);
        StringHelper.Add("points", _points);
        StringHelper.Add("boughtOffer", _boughtOffer);
        StringHelper.Add("boughtOffer2", _boughtOffer2);
    }
}
