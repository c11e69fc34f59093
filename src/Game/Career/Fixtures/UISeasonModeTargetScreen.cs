/*
 * Shows the match that is about to be played and, on the continue button, loads its scene. Fill
 * reads the match data that the player's profile holds as the current match, so that must be
 * season data before the screen opens. OnClickContinue checks the connection, marks the start,
 * switches the scene and then reports the match, together with the fee stored in the preferences.
 */
using System.Globalization;
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Home;
using Game.Match;
using Game.Services;
using Game.Tournaments;

namespace Game.Career;

/// <summary>The last look before a fixture: who plays, and what is to be chased or defended. Its fee is paid, so there is no way back.</summary>
public sealed class UISeasonModeTargetScreen : ModeScreen
{
    public Label _ScreenTitle = null!;
    public Label _textInning = null!;

    /// <summary>The player's side, then the other.</summary>
    public UITeamDataWidget[] _Sides = [];
    public Label _textMatchOver = null!;
    public SceneObject _targetPannel = null!;
    public Label _textTargetSummry = null!;
    public Label _textTargetScore = null!;
    public Label _textTargetRunRate = null!;
    public Picture _TileSeries = null!;
    public Label _textMatchDes = null!;
    public Button _BtnContinue = null!;

    /// <summary>
    /// Turns away a second press once the scene switch has begun.
    /// </summary>
    private bool mMatchStarted;

    protected override int Id => UiScreenID.SCREEN_SEASON_MODE_TARGET_SCREEN;

    /// <summary>
    /// The cast fails if the current match belongs to another mode, and the members that use Data
    /// fail if there is none.
    /// </summary>
    private static SeasonModeMatchData Data => (SeasonModeMatchData)ProfileManager.Instance.mCurrPlayingMatchData!;

    private static SeasonModeData Season => StaticGameData.Instance.GetSeasonModeData()!;

    private static string Batting => I2Utility.GetTermValue(Data.GetUserTeamInfo()!._DisplayName);

    private static string Fielding => I2Utility.GetTermValue(Data.GetOppoTeamInfo()!._DisplayName);

    public override void OnBack() => Notices.RefuseBackKey();

    public void OnClickContinue()
    {
        if (mMatchStarted || !IsReady)
            return;
        // Retrying calls this method again from the top. The flag isn't set yet at this point, so
        // the new attempt gets past the first check.
        if (!InternetReachabilityVerifier.IsVerified)
        {
            Dialogs.AskToRetry(OnClickContinue, mUiHome.OnClickHome);
            return;
        }
        // All three flags are raised before the scene switch is asked for.
        mMatchStarted = StaticGameData.Instance.OfPlayer.pIsRedirectFormFixture = MainContoller.pInstance._ShowLoadingTips = true;
        MainContoller.pInstance.SwitchScene(SceneNames.Match);
        if (CareerScreen.IsInTutorial)
            AnalyticsEvent.TournamentFTUEEvent("Click_Continue_1", "");
        FireMatchStartEvent();
    }

    protected override void Fill()
    {
        // Whole overs only: at six balls an over, 30 balls give 5, and so do 32.
        var (overs, playerBats) = (Data._BallsToPlay / CurrentOver.BallsInOver, Data._currentGamePlayMode == GamePlayMode.BATTING);
        // The target is one more than what was scored, so a target of 51 stands for 50 runs made.
        var made = Data._TargetScore - 1;
        _ScreenTitle.Text = Season.SeasonName;
        _textInning.Text = I2Utility.GetTermValue(Data._matchInning == Inning.FIRST ? "KEY_FIRST_INNINGS" : "KEY_SECOND_INNINGS");
        _textMatchDes.Text = Season.FixtureDetails[Data._MatchIndexInFixture].TextID_MatchDetail;
        Season.ShowPicture(_TileSeries);
        // The slots swap with the player's role. Both lines test the same flag, so each slot gets
        // exactly one team.
        _Sides[playerBats ? 0 : 1].Show(Data.GetUserTeamInfo()!);
        _Sides[playerBats ? 1 : 0].Show(Data.GetOppoTeamInfo()!);

        _textMatchOver.Text = I2Utility.Format("KEY_FIXTURE_OVERS", overs);
        // A match of both innings shows only its overs, one of a single role only the target
        // panel. The panel's texts are filled either way.
        _textMatchOver.Object.IsActive = Data._gamePlayMode == GamePlayMode.BOTH;
        _targetPannel.IsActive = Data._gamePlayMode != GamePlayMode.BOTH;
        _textTargetSummry.Text = I2Utility.Format("KEY_CAREER_SCORED", Fielding, made, overs);
        _textTargetScore.Text = playerBats ? I2Utility.Format("KEY_CAREER_TARGET", Data._TargetScore, overs) : I2Utility.Format("KEY_CAREER_DEFEND", made, overs);
        // Runs per over from the first ball: 51 to get in 30 balls is 51 × 6 / 30 = 10.2. The
        // chasing player alone sees it.
        var rate = Figures.Rounded(Data._TargetScore * CurrentOver.BallsInOver, Data._BallsToPlay);
        _textTargetRunRate.Text = playerBats ? I2Utility.Format("KEY_LEAGUE_REQUIRED_RUN_RATE", rate.ToString(CultureInfo.InvariantCulture)) : "";

        if (CareerScreen.IsInTutorial)
            Spotlight.Show(_BtnContinue, "");
        AnalyticsEvent.FBScreenEvents("PlayOff_OpponentDetailsScreen", "PLAYOFFMODE");
    }

    private static void FireMatchStartEvent()
    {
        // The stored fee is an item id and an amount joined by an underscore.
        var (global, fee) = (StaticGameData.Instance.pGlobalDataInstance, PlayerPrefsPlus.GetString("KEY_PREF_SEASON_MATCH_FEE").Split('_'));
        var difficulty = $"{ProfileManager.Instance.GetGameDifficulty(GameMode.SEASON)}";
        AnalyticsEvent.TournamentMatchStartEvent(
            Data._MatchIndexInFixture, Data._currentGamePlayMode, Batting, Fielding, Data._TargetScore, Season.GetSeasonDisplayTimer(SeasonModeData.StatusFor.eSeasonRelated),
            PlayerPrefsPlus.GetBool("KEY_PREF_IS_SEASON_NEW_MATCH"), difficulty, PaidIn(global._StoreItemIdForPremiumCurrency), PaidIn(global._StoreItemIdForGrindCurrency));
        AnalyticsEvent.MatchEnter(Data._MatchIndexInFixture, $"{Batting} Vs {Fielding}", difficulty, GameMode.SEASON);

        // Gives the amount if the fee was paid with this item, otherwise 0. From "7_50", item 7
        // gets 50 and any other item 0. A text without exactly two parts, or with an amount that
        // isn't a number, also gives 0.
        int PaidIn(int item) => fee is [var paidWith, var amount] && paidWith == $"{item}" && int.TryParse(amount, CultureInfo.InvariantCulture, out var paid) ? paid : 0;
    }


}
