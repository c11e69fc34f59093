/*
 * Shows the season's club, its best batsman and its players, and leads on to the fixtures. Fill
 * sets up the club and starts Reveal, which unfolds the roster row by row and, during the
 * tutorial, ends with two spotlights. BtnNext writes season and club into the record before it
 * opens the fixtures. It takes the club's id from the tile, so the tile must have been filled
 * first.
 */
using System.Numerics;
using Framework.Tweens;
using Framework.Ui;
using Game.App.Screens;
using Game.Match;
using Game.Presentation.Characters;
using Game.Services;

namespace Game.Career;

/// <summary>Introduces the club with which a series is played.</summary>
public sealed class UISeasonModeSeriesTeamSelection : CareerScreen
{
    private const float FirstRowAfter = 0.2f;
    private const float SecondsARow = 0.08f;

    public Label _ScreenEyebrow = null!;
    public SeasonModeTeam _Team = null!;
    public Label _textHistory = null!;
    public FigureView _Captain = null!;
    public Panel _Roster = null!;
    public Rows _PlayerInfos = null!;
    public Button _btnContinue = null!;

    private RunningTask? reveal;

    protected override int Id => UiScreenID.SCREEN_SEASON_MODE_SERIES_TEAM_SELECTION_SCREEN;

    private static SeasonModeData Season => Tables.GetSeasonModeData()!;

    public void BtnNext()
    {
        if (!IsReady)
            return;
        WhenConnected(() =>
        {
            var record = Season.GetSeasonModeGwData();
            (record._CurrentSeasonID, record._CurrentUserTeamID) = (Season.SeasonId, _Team._TeamID);
            // Stored without a server update, although the step waits for a connection.
            Season.SaveSeasonModeGwData(record, updateOnServer: false);
            mUiHome.ShowChildScreen(UiScreenID.SCREEN_SEASON_MODE_FIXTURE);
        });
    }

    protected override void Fill()
    {
        (_ScreenEyebrow.Text, _textHistory.Text) = (Season.SeasonName, Season.SeriesTeamInfo);
        // A season without teams gives the id 0 here. If no team is found for the id, the tile,
        // the captain and the roster are left as they are.
        if (Tables.GetTeamInfo(Season.GetTeamIds().FirstOrDefault(), GameMode.SEASON) is not { } team)
            return;
        _Team.SetTeamData(team);
        ShowBestBatsman(team);
        // Fill can run again while rows are still unfolding; two reveals at once would each open
        // the lesson.
        reveal?.Stop();
        reveal = StartTask(Reveal(_PlayerInfos.Show(team.GetCricketerList(), static (SeasonModePlayerInfo row, Cricketer cricketer) => row.SetData(cricketer))));
    }

    protected override void Leave() => mUiHome.ShowChildScreen(UiScreenID.SCREEN_SEASON_MODE_ALL_SEASON);

    private void ShowBestBatsman(TeamDataContainer team)
    {
        // Needs a club with at least one cricketer. If several share the highest power, the first
        // in the list is taken.
        var best = team.GetCricketerList().MaxBy(static cricketer => cricketer._BaseBattingPower)!;
        if (best._CricketerId != Cricketer.StarId)
        {
            _Captain.Show(CharacterTemplates.Batsman, team._JersyId, best, team._JerseyNumberColor);
            return;
        }
        _Captain.Show(CharacterTemplates.PrimeHero).Play("waitidle");
        StartTask(_Captain.Figure!.AddComponent<CharacterVariation>().ApplyOnlyForHero(_Captain.Figure, team._JersyId, team._JerseyNumberColor));
    }

    private IEnumerator<Wait> Reveal(IReadOnlyList<SeasonModePlayerInfo> rows)
    {
        foreach (var (place, row) in rows.Select(static row => row.GetComponent<Widget>()!).Index())
        {
            // Full width and no height, so each row unfolds vertically from a line.
            row.Scale = Vector2.UnitX;
            // Each row starts when the one before it is done: the first at 0.2 seconds, the
            // eleventh at 0.2 + 10 × 0.08 = 1.
            Tween.Start(row.Object, SecondsARow, open => row.Scale = new Vector2(1, open), Clocks.Screen).After(FirstRowAfter + place * SecondsARow).Replacing("reveal");
        }
        // Ends together with the last row, after 1.08 seconds for eleven, so the spotlight falls
        // on a finished roster.
        yield return Wait.Seconds(FirstRowAfter + rows.Count * SecondsARow, Clocks.Screen);
        if (!IsInTutorial || !Object.IsActive || mUIManager!.GetDialog())
            yield break;
        AnalyticsEvent.TournamentFTUEEvent("Click_Continue_2(On Team Screen)", "");
        // The first spotlight's callback opens the second and stores it in lesson too, so that the
        // back key and Disabled of the base class deal with whichever is showing.
        lesson = Spotlight.Show(_Roster, I2Utility.GetTermValue("KEY_PLAY_OFF_BOWLING_FTUE_SERIES_TEAM_SELECTION_INFO"), () => lesson = Spotlight.Show(_btnContinue, ""));
    }
}
