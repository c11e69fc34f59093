/*
 * Runs the match list of the offline league up to the start of a match. Fill sends the player to
 * the team selection when the league is closed or his club is unknown; otherwise it makes sure of
 * a fixture list, raises the unlock index, builds the tiles and jumps to the match that is due.
 * Continue leads through SetMatchData, which leaves the match in ProfileManager and opens the
 * target screen that reads it. Two positions in the league profile steer this: the win index, used
 * as the number of matches won, and the unlock index, the last position that may be played.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Match;
using Game.Presentation.Sound;
using Game.Services;
using static Game.Data.OfflineModeProfileData;

namespace Game.Tournaments;

/// <summary>The matches of the league in a row. Each opens when the one before is won and the player has its level.</summary>
public sealed class UIOfflineModeFixture : LeagueScreen
{
    /// <summary>
    /// The last score is written and read under this one tag, so that a target stored for a match
    /// is found again on resuming.
    /// </summary>
    private const string AnySeason = "TAG";

    public UITeamDataWidget _MyTeam = null!;
    public Label _Level = null!;
    public Picture _LevelBadge = null!;
    public Label _WonCount = null!;
    public ProgressBar _WonShare = null!;
    public Pager _Pages = null!;
    public Rows _Fixtures = null!;
    public Label _Tip = null!;
    public Button _ChangeTeam = null!;
    public Label _ChangeFrom = null!;
    public Button _Continue = null!;
    public Label _ContinueText = null!;

    private OfflineModeFileData fixtures = new();

    protected override int Id => UiScreenID.SCREEN_OFFLINE_FIXTURE;

    private static int Level => ProfileManager.Instance.GetUserLevel();

    public void ItemSelectionChanged(int page)
    {
        _Continue.IsInteractable = page <= League.GetLastUnlockLeagueIndex();
        // A saved match takes precedence. Else, with a win index of 3, page 2 offers a replay and
        // page 3 a first play; page 4 also says play, but its button is off while the unlock index
        // is 3.
        _ContinueText.Term = page == League.InterruptedLeagueMatch ? "KEY_RESUME" : page < League.GetLastWinLeagueIndex() ? "KEY_REPLAY" : "KEY_PLAY";
    }

    public void OnClickContinue()
    {
        var page = _Pages.Page;
        if (!IsReady || page > League.GetLastUnlockLeagueIndex())
            return;
        // A saved match stands in the way only when another page is chosen. On its own page it
        // goes on with its stored target; with none saved, a new game begins.
        if (League.InterruptedLeagueMatch is not { } saved || saved == page)
        {
            SetMatchData(page, isNewGame: League.InterruptedLeagueMatch == null);
            return;
        }
        Dialogs.Ask(
            "KEY_INCOMPLETE_MATCH", new("KEY_LEAGUE_FORFEIT_BODY", CupWords.Name(Club(fixtures._FixtureTeamId[saved]))),
            ("KEY_FORFEIT", () => Forfeit(saved, page)), ("KEY_RESUME", () => Resume(saved)), suggested: 1);
    }

    public void OnClickChangeTeam() =>
        Dialogs.Confirm("KEY_LEAGUE_CHANGE_TEAM_TITLE", "KEY_LEAGUE_CHANGE_TEAM_BODY", OnConfirmClick);

    protected override void Fill()
    {
        var clubs = Tables.GetTeamIds(GameMode.OFFLINE);
        // The club is looked up only if the league was not closed. Both cases reset the league
        // without asking.
        if (League.CloseLeagueIfWon() || !clubs.Contains(League.GetLeagueTeamId()))
        {
            OnConfirmClick();
            return;
        }
        // Fixtures are drawn up only when none are stored, and are read after that: opponents,
        // grounds and the number of tiles come from the field, and the won share divides by its
        // length.
        if (League.GetFixtureTeamIds()._FixtureTeamId.Length == 0)
            League.SetLeagueTeamId_Fixtures(League.GetLeagueTeamId(), clubs.Length);
        fixtures = League.GetFixtureTeamIds();
        CheckLevelCondition();
        CreateTeamPrefabs();
        _Pages.JumpTo(League.InterruptedLeagueMatch ?? League.GetLastUnlockLeagueIndex());
        // Called directly, so that the button and its text fit the page whether or not the jump
        // reports a change.
        ItemSelectionChanged(_Pages.Page);
    }

    private static OfflineModeFixtureData RowOf(int position) => Tables.GetOfflineModeFixtureDataAtIndex(position);

    private static void Report(string answer, int saved) => AnalyticsEvent.OfflineLeagueForefitMatch_PopUp(
        answer, saved + 1, League.GetLastScore(ProfileDataFor.eForOfflineMode, AnySeason), RowOf(saved)._Overs * CurrentOver.BallsInOver);

    private void CheckLevelCondition()
    {
        var next = League.GetLastWinLeagueIndex();
        // The unlock index follows the win index once the level allows. With indexes 3 and 4 and
        // level 6 asked at position 4, a player at level 5 stays at 3; on reaching 6, the next
        // Fill opens the match.
        if (League.GetLastUnlockLeagueIndex() < next && Level >= RowOf(next)._RequiredLevel)
            League.SetLastUnlockLeagueIndex(next);
        (_Level.Text, _LevelBadge.Source) = (I2Utility.Format("KEY_LEAGUE_LEVEL", Level), LeagueFixture.BadgeOfLevel(Level));
        _ChangeTeam.IsInteractable = Level >= LevelToChangeTeam;
        _ChangeFrom.Text = _ChangeTeam.IsInteractable ? "" : I2Utility.Format("KEY_LEAGUE_AVAILABLE_AT_LEVEL", LevelToChangeTeam);
    }

    private void CreateTeamPrefabs()
    {
        // A win index below zero counts as no wins.
        var (won, unlocked) = (Math.Max(0, League.GetLastWinLeagueIndex()), League.GetLastUnlockLeagueIndex());
        int[] positions = [.. Enumerable.Range(0, fixtures._FixtureTeamId.Length)];
        _MyTeam.Show(Club(League.GetLeagueTeamId())!);
        (_WonCount.Text, _WonShare.Amount) = (I2Utility.Format("KEY_LEAGUE_WON_COUNT", won, positions.Length), won / (float)positions.Length);
        _Fixtures.Show(positions, (LeagueFixture tile, int position) =>
            tile.SetTeamData(Club(fixtures._FixtureTeamId[position])!, position, IsHome(position), isWon: position < won, isLocked: position > unlocked));
        // Being offline hides the hint about levels. That hint needs a match that is both beyond
        // the unlock index and above the player's level; a match waiting just for a win gives
        // none.
        _Tip.Text = ProfileManager.Instance.isGameOffline ? I2Utility.Format("KEY_LEAGUE_NO_NETWORK")
            : positions.Any(position => position > unlocked && RowOf(position)._RequiredLevel > Level) ? I2Utility.Format("KEY_LEAGUE_LEVEL_LOCK")
            : "";
    }

    private bool IsHome(int position) => fixtures._HomeAwayHolder[position] == 0;

    private void Resume(int saved)
    {
        Report("Continue", saved);
        SetMatchData(saved, isNewGame: false);
    }

    private void Forfeit(int saved, int page)
    {
        SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.FORFEIT_MATCH);
        // Has to come before SetMatchData, which overwrites the last score that Report reads.
        Report("Forfeit", saved);
        // Forfeiting drops the saved match and leaves the win index as it is.
        League.InterruptedLeagueMatch = null;
        SetMatchData(page, isNewGame: true);
    }

    private void OnConfirmClick()
    {
        League.ResetLeague();
        mUiHome.ShowChildScreen(UiScreenID.SCREEN_OFFLINE_TEAM_SELECTION_SCREEN);
    }

    private void SetMatchData(int position, bool isNewGame)
    {
        var (row, own, opponent) = (RowOf(position), League.GetLeagueTeamId(), fixtures._FixtureTeamId[position]);
        // A new game stores its target as the last score; a resumed one keeps what is there. The
        // match data below reads it back in both cases, so this must come first.
        if (isNewGame)
            League.SetLastScore(League.TargetOf(position, row._MinScore, row._MaxScore), ProfileDataFor.eForOfflineMode, AnySeason);
        ProfileManager.Instance.mCurrGameMode = GameMode.OFFLINE;
        ProfileManager.Instance.mCurrPlayingMatchData = new OfflineMatchData
        {
            _PlayerTeamId = own,
            _OpponentTeamId = opponent,
            _BallsToPlay = row._Overs * CurrentOver.BallsInOver,
            _TargetScore = League.GetLastScore(ProfileDataFor.eForOfflineMode, AnySeason),
            _IsNightMode = true,
            _IsHomeGround = IsHome(position),
            _StadiumSceneName = Club(IsHome(position) ? own : opponent)!._StadiumScene,
            _MatchIndexInFixture = position,
        };
        mUiHome.ShowChildScreen(UiScreenID.SCREEN_OFFLINE_TARGET_SCREEN);
    }
}
