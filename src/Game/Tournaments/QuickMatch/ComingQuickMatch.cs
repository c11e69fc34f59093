/*
 * Supplies the team-picking flow with what differs between a quick match and a live tournament's:
 * the screen to return to, the check or charge before play, and where the elevens are stored. Keep
 * writes each eleven into the shared prefs and saves them under the mode, and Start does the live
 * bookkeeping ahead of the base start.
 */
using Game.App.Screens;
using Game.Home;
using Game.Match;
using Game.Modes;
using Game.Services;

namespace Game.Tournaments;

/// <summary>A quick match, or one of the live tournament, whose elevens are being picked.</summary>
internal sealed class ComingQuickMatch(GameMode mode, QuickMatchPrefs prefs) : ComingMatch(mode)
{
    public override int OpenedFrom => QuickMatchEntry.TeamSelectionOf(Mode);

    public override bool PicksOpponent => !IsLive;

    protected override string ElevenKey => "QM";

    private bool IsLive => Mode == GameMode.LIVETOURNAMENT_EVENT;

    /// <summary>
    /// A live match takes no currency here and only has to be still running; a quick match is
    /// charged a price worked out afresh from the current choices.
    /// </summary>
    public override bool Pay() => IsLive ? IsDayOn() : EntryPrice.OfChosenMatch().Pay();

    public override void Start()
    {
        if (IsLive)
        {
            PaidEntry.Opened?.IsPaid = false;
            LiveStake.Load()?.Begin();
        }
        base.Start();
    }

    // It may have ended while he picked the elevens, and the match would bring nothing.
    private static bool IsDayOn()
    {
        // A stake that can't be loaded passes too, because the pattern matches only a loaded one
        // whose IsOver is true.
        if (LiveStake.Load() is not { IsOver: true })
            return true;
        Dialogs.Tell("KEY_EVENT_OVER_POPUP_TITLE", "KEY_EVENT_OVER_POPUP_INFO", static () => UiHome.Current?.OnClickLiveTournament());
        return false;
    }

    protected override int TeamId(bool isOwn) => isOwn ? prefs.UserTeamId : prefs.OpponentTeamId;

    protected override void Keep(bool isOwn, List<int> places, string[] names)
    {
        // Only the opponent's eleven sets IsMatchActive; saving the player's own leaves that mark
        // as it was.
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
