using Game.Match;
using Game.Modes;
using Game.Services;

namespace Game.Tournaments;

/// <summary>A quick match, or one of the live tournament, whose elevens are being picked.</summary>
internal sealed class ComingQuickMatch(GameMode mode, QuickMatchPrefs prefs) : ComingMatch(mode)
{
    public override int OpenedFrom => QuickMatchEntry.TeamSelectionOf(Mode);

    protected override string ElevenKey => "QM";

    private bool IsLive => Mode == GameMode.LIVETOURNAMENT_EVENT;

    public override bool Pay() => IsLive || EntryPrice.OfChosenMatch().Pay();

    public override void Start()
    {
        if (IsLive)
            PaidEntry.Opened?.IsPaid = false;
        base.Start();
    }

    protected override int TeamId(bool isOwn) => isOwn ? prefs.UserTeamId : prefs.OpponentTeamId;

    protected override void Keep(bool isOwn, List<int> places, string[] names)
    {
        if (isOwn)
            prefs.UserPlayingXIIndices = places;
        else
            (prefs.OpponentPlayingXIIndices, prefs.IsMatchActive) = (places, true);
        prefs.Save(Mode);
        if (IsLive)
            AnalyticsEvent.LiveTournament_SquadEvent(!isOwn, hasContinued: true, names);
        else
            AnalyticsEvent.QMSquadEvent(!isOwn, GameEntryConfig.QuickMatchIndex, hasContinued: true, names);
    }
}
