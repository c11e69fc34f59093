using Game.Match;

namespace Game.Data;

/// <summary>
/// The match being set up or played. A mode's screen fills this in before the match scene opens; it stays until the
/// next match is chosen.
/// </summary>
public sealed partial class ProfileManager
{
    public GameMode mCurrGameMode;
    public MatchDataBase? mCurrPlayingMatchData;
    public GamePVPMode mCurrPVPGameMode;
    public TournamentMode mCurrTournamentMode;

    /// <summary>The pool of teams that a quick match offers.</summary>
    public TeamType mCurrentTeamTypeForQM;
}
