/*
 * Shows the match held in ProfileManager.mCurrPlayingMatchData and starts it on Continue. That
 * must be an OfflineMatchData before the screen fills; UIOfflineModeFixture.SetMatchData puts it
 * there just before opening this screen. Once mMatchStarted is set, Back and further presses on
 * Continue do nothing, so the start is reported once.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Match;
using Game.Services;

namespace Game.Tournaments;

/// <summary>The last look before a match of the league: who plays, where, and what is to be chased.</summary>
public sealed class UIOfflineModeTargetScreen : LeagueScreen
{
    /// <summary>
    /// Both counts must match the numbered terms that AnyOf looks up.
    /// </summary>
    private const int Weathers = 3;
    private const int WordsForTarget = 5;

    /// <summary>The player's side, then the other.</summary>
    public UITeamDataWidget[] _Sides = [];
    public Label _Target = null!;
    public Label _RequiredRunRate = null!;
    public Picture _StadiumImg = null!;
    public Label _StadiumName = null!;
    public Label _StadiumDiscription = null!;

    private bool mMatchStarted;

    protected override int Id => UiScreenID.SCREEN_OFFLINE_TARGET_SCREEN;

    private static OfflineMatchData Data => (OfflineMatchData)ProfileManager.Instance.mCurrPlayingMatchData!;

    public override void OnBack()
    {
        if (!mMatchStarted)
            mUiHome.ShowChildScreen(UiScreenID.SCREEN_OFFLINE_FIXTURE);
    }

    public void OnClickContinue()
    {
        if (mMatchStarted || !IsReady)
            return;
        mMatchStarted = true;
        League.ForgetTargetOf(Data._MatchIndexInFixture);
        // The names come from the labels that Fill has written, one more reason for the IsReady
        // test above.
        AnalyticsEvent.OfflineLeagueMatchStart(Data._MatchIndexInFixture + 1, _Sides[0]._TeamName.Text, _Sides[1]._TeamName.Text, Data._TargetScore);
        MainContoller.pInstance._ShowLoadingTips = true;
        MainContoller.pInstance.SwitchScene(SceneNames.Match);
    }

    protected override void Fill()
    {
        var (own, opponent) = (Club(Data._PlayerTeamId)!, Club(Data._OpponentTeamId)!);
        var host = Data._IsHomeGround ? own : opponent;
        _Sides[0].Show(own);
        _Sides[1].Show(opponent);
        _Target.Text = I2Utility.Format("KEY_LEAGUE_TARGET_SCORE", Data._TargetScore, Data._BallsToPlay / CurrentOver.BallsInOver);
        // At six balls an over, 47 runs from 30 balls give 282 / 30 = 9.4. The cast keeps the
        // fraction, which whole division would cut to 9.
        _RequiredRunRate.Text = I2Utility.Format("KEY_LEAGUE_REQUIRED_RUN_RATE", MathF.Round(Data._TargetScore * CurrentOver.BallsInOver / (float)Data._BallsToPlay, 2));
        // The picture is named by the part before the first underscore: "Oval_Night" gives "Oval".
        // A name without one is used whole.
        _StadiumImg.Source = "pictures/grounds/" + Data._StadiumSceneName.Split('_')[0];
        _StadiumName.Text = CupWords.Name(host);
        _StadiumDiscription.Text =
            I2Utility.Format("KEY_LEAGUE_MATCH_WELCOME_DIS", CupWords.Name(own), CupWords.Name(opponent), I2Utility.GetTermValue(host._HomeGround))
            + I2Utility.Format("KEY_LEAGUE_MATCH_WEATHER", AnyOf("WEATHER", Weathers))
            + I2Utility.Format("KEY_LEAGUE_MATCH_SUMMARY", CupWords.Name(opponent), AnyOf("TARGET", WordsForTarget), CupWords.Name(own));
    }

    /// <summary>
    /// The terms are numbered from 1, hence the + 1.
    /// </summary>
    private static string AnyOf(string kind, int count) => I2Utility.GetTermValue($"KEY_LEAGUE_MATCH_SUMMARY_{kind}_ADJ_{World.Current.ShowRandom.Range(0, count) + 1}");
}
