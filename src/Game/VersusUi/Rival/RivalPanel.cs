/*
 * Keeps the rival's side of a race up to date on screen. Enabled subscribes to the rival's events
 * and then draws his present state once, since the panel may appear in mid-race; after that
 * ShowScore and ShowBall follow the events until Disabled ends the subscriptions. In any other
 * kind of match it does nothing.
 */
using Framework.Ui;
using Game.Hud;
using Game.Match;

namespace Game.VersusUi;

/// <summary>The rival's side of a race: his name, his score, his over, and a line on what he does. It stands on the HUD and on the scoreboard.</summary>
public sealed class RivalPanel : Component
{
    private const int MostRuns = 200;
    private const int MostBalls = 20 * CurrentOver.BallsInOver;
    /// <summary>
    /// One more than the wickets of an innings, so that a remainder can hold every count from none
    /// to all out.
    /// </summary>
    private const int Wickets = Matchscore.WicketsOfAnInnings + 1;

    /// <summary>
    /// Runs and wickets share one index, runs * Wickets + wickets. Were Wickets 11, 45 for 3 would
    /// be 498, and 498 / 11 gives 45 with 3 left over. Texts are ready up to 200/0; higher scores
    /// are written when asked for.
    /// </summary>
    private static readonly CountedText Scores = new(MostRuns * Wickets, static score => $"{score / Wickets}/{score % Wickets}");
    private static readonly CountedText Overs = new(MostBalls, static balls => $"{OverCount.Of(balls)}");

    public Picture _OpponentTeamFlag = null!;
    public Label OppUserNameTxt = null!;
    public Label _TextOpponentTeamName = null!;
    public Label _TextOpponentTeamScore = null!;
    public Label _TextOpponentTeamOver = null!;
    public RivalOver _OpponentCurrentOverInfo = null!;
    public UIBroadcastSystem _Ticker = null!;

    private readonly Subscriptions listening = new();
    private VersusMatchData? race;

    protected override void Enabled()
    {
        if (ProfileManager.Instance.mCurrPlayingMatchData is not VersusMatchData match)
            return;
        // ShowSide, ShowScore and ShowBall rely on this being set, so it comes before them and the
        // subscriptions.
        race = match;
        listening.To(race.Rival.Changed, ShowScore);
        listening.To(race.Rival.BallIsBowled, ShowBall);
        listening.To(race.Rival.News, _Ticker.Tell);
        ShowSide();
        ShowScore();
        _OpponentCurrentOverInfo.Show(race.Rival.Over);
        // A ball already bowled in this over is repeated without lighting a sign; with none, the
        // ticker tells of the start.
        if (!race.Rival.IsOver && race.Rival.Over is [.., var last])
            _Ticker.Repeat(last);
        else
            _Ticker.Tell(race.Rival.IsOver ? eOpponentBroadCastState.GameEndForOpponent : eOpponentBroadCastState.GameStart);
    }

    protected override void Disabled() => listening.End();

    private void ShowSide()
    {
        var team = race!.GetOppoTeamInfo()!;
        TeamBadge.Show(team._FlagId, _OpponentTeamFlag);
        OppUserNameTxt.Text = race._RivalName;
        _TextOpponentTeamName.Term = team._CountryShortName;
    }

    private void ShowScore()
    {
        var rival = race!.Rival;
        _TextOpponentTeamScore.Text = Scores[rival.Runs * Wickets + rival.Wickets];
        _TextOpponentTeamOver.Text = Overs[rival.Balls];
    }

    private void ShowBall(RealtimeScoreData ball)
    {
        // The ball that ends his innings is still drawn in the over, but the ticker tells of the
        // end instead of it.
        _OpponentCurrentOverInfo.Show(race!.Rival.Over);
        if (race.Rival.IsOver)
            _Ticker.Tell(eOpponentBroadCastState.GameEndForOpponent);
        else
            _Ticker.Tell(ball);
    }
}
