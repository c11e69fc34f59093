/*
 * Shows the outcome of a season match from two sources: the booked PvpMatchResult (points, coins,
 * streak) and the match itself (innings, best batsman). Show runs Fill once; Fill writes the
 * labels and starts a tween that counts the league total up or down and then lets won coins fly.
 * Nothing is booked here, the figures are only presented. Continue leads to the streak screen, or
 * straight home after a champions match.
 */
using Framework.Graphics;
using Framework.Tweens;
using Framework.Ui;
using Game.App.Screens;
using Game.Home;
using Game.Match;
using Game.MatchScreens;
using Game.Modes;
using Game.Presentation.Sound;
using Game.Services;
using static Game.Match.GameResult;

namespace Game.Pvp;

/// <summary>Closes a match of the season: both innings, the league points, and with a wager its coins.</summary>
public sealed class UiPvpResultScreen : PvpResultView
{
    private const float SecondsBeforePoints = 0.8f;
    private const float SecondsOfPoints = 0.9f;

    public Label _Title = null!;
    public Rgba _WonColour;
    public ResultStageView _Stage = null!;
    public Label _LostReason = null!;
    public PvpInningsView _Own = null!;
    public PvpInningsView _Other = null!;
    public Label _Points = null!;
    public Label _Total = null!;
    public SceneObject _Best = null!;
    public Label _BestMan = null!;
    public Label _Streak = null!;
    public SceneObject _Wager = null!;
    public Label _Coins = null!;
    public Button _Continue = null!;

    private bool isShown;

    protected override int Id => UiScreenID.SCREEN_PVP_RESULT;

    private GamePlayVersusMode Match => (GamePlayVersusMode)_RefGamePlayAdapter!;

    public override void Show()
    {
        base.Show();
        // A second Show must not count the match again for the ads, nor replay the sound and the
        // tween.
        if (isShown)
            return;
        isShown = true;
        AdsManager.Instance.IncreaseMatchPlayedCounter();
        Fill();
    }

    public void OnContinueButtonClick()
    {
        if (Earned.IsChampions)
            LeadHome();
        else
            mParent!.ShowChildScreen(UiScreenID.SCREEN_PVP_RESULT_WINSTREAK);
    }

    /// <summary>
    /// The sign comes from the result, not from the number, so a magnitude is expected: 12 reads
    /// −12 after a defeat and +12 otherwise.
    /// </summary>
    private static string Signed(int number) => number == 0 ? "0" : Earned.Result == LOST ? $"−{number}" : $"+{number}";

    // A defeat takes him back to the last step that is his for good.
    private static string TellStreak(PvpMatchResult earned) => earned switch
    {
        { IsChampions: true } or { Result: not LOST, Streak: 0 } => "",
        { Result: LOST } => earned.StreakBefore > earned.Streak ? I2Utility.Format("KEY_PVP_STREAK_FALLS", earned.StreakBefore, earned.Streak) : "",
        _ => I2Utility.Format(earned.Streak == 1 ? "KEY_PVP_STREAK_OF_ONE" : "KEY_PVP_STREAK", earned.Streak),
    };

    private void Fill()
    {
        var (earned, race, innings) = (Earned, Match.Race, Match.mScoreCard.mScore);
        SoundManager.Instance?.PlayResult(earned.Result);
        _Title.Text = I2Utility.GetTermValue(earned.Result switch { WON => "KEY_WIN_TITLE", TIE => "KEY_EVENT_DRAW_TITLE", _ => "KEY_LOSE_TITLE" });
        if (earned.Result == WON)
            _Title.Colour = _WonColour;
        _Stage.Show(earned.Result, race);
        _LostReason.Object.IsActive = Match.loseReason == GamePlayBase.LOSE_REASON_INACTIVITY;
        // His own figures come from the score card, the rival's from race.Rival.
        _Own.Show(race._PlayerName, race.GetUserTeamInfo()!, innings.mRun, innings.mWicket, innings.mBall, face: "");
        _Other.Show(race._RivalName, race.GetOppoTeamInfo()!, race.Rival.Runs, race.Rival.Wickets, race.Rival.Balls, earned.Rival.profilePic);
        _Points.Text = Signed(earned.Points);
        // Starts at the old total, since ShowTotal moves it to the new one only after the delay.
        _Total.Text = earned.PointsBefore.InFigures();
        _Streak.Text = TellStreak(earned);
        _Streak.Object.IsActive = _Streak.Text.Length > 0;
        _Wager.IsActive = earned.IsChampions;
        // Without coins won, the wager of his league is shown as lost; leagues count from 1, so
        // league 1 reads entry 0. This is worked out for matches without a wager too, so the table
        // needs an entry for his league there as well.
        _Coins.Text = earned.Coins > 0 ? $"+{earned.Coins.InFigures()}" : $"−{StaticGameData.Instance.mPvpModeGlobalData._PvpModeWagerBase[earned.League - 1].InFigures()}";
        _Best.IsActive = earned.Result != LOST;
        // On equal runs the batsman earlier in the line-up wins, and an empty line-up gives null,
        // which leaves the label blank.
        var best = Match.mScoreCard.mBattingLineup._ListBatsMan.MaxBy(static man => man.mRun);
        // Runs, a star if he is not out, then balls: 45 not out from 30 reads "45* (30)".
        _BestMan.Text = best == null ? "" : $"{best.mAssignedCricketer._Name}  {best.mRun}{(best.mIsOut ? "" : "*")} ({best.mBall})";
        // The total stands for 0.8 seconds, moves for 0.9, and only then do the coins fly.
        Tween.Start(Object, SecondsOfPoints, ShowTotal, Clocks.Screen).After(SecondsBeforePoints).Then(FlyCoins);
    }

    /// <summary>
    /// Moves in a straight line between the totals: from 100 to 112, a share of 0.5 shows 106.
    /// After a defeat the same sum counts down.
    /// </summary>
    private void ShowTotal(float share) => _Total.Text = (Earned.PointsBefore + share * (Earned.PointsAfter - Earned.PointsBefore)).InFigures();

    private void FlyCoins()
    {
        if (Earned.Coins > 0)
            RewardFlight.Play([RewardFlight.Of(RewardTypeEnum.eGrind, _Wager, Earned.Coins)]);
    }
}

/// <summary>
/// One side's innings on the result screen. It looks nothing up about the match, so the same view
/// serves him and his rival.
/// </summary>
public sealed class PvpInningsView : Component
{
    public Picture _Face = null!;
    public Picture _Flag = null!;
    public Label _Name = null!;
    public Label _Score = null!;
    public Label _Overs = null!;

    internal void Show(string name, TeamDataContainer team, int runs, int wickets, int balls, string face)
    {
        _Face.Source = PvpSideView.PictureOf(face);
        _Flag.Source = "pictures/teams/" + team._FlagId;
        _Name.Text = name;
        _Score.Text = $"{runs}/{wickets}";
        _Overs.Text = I2Utility.Format("KEY_PVP_IN_OVERS", OverCount.Of(balls));
    }
}
