/*
 * Shows a won series from the season's record and can keep the popup as a picture. SetData fills
 * the title, stage and caption, then hands the record to SetPlayerDataUI, which writes the totals
 * and names the best players through Best. Share starts TakePicture, which swaps the buttons for
 * the caption while SharedPicture does its work.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Match;
using Game.MatchScreens;
using Game.Presentation.Sound;

namespace Game.Career;

/// <summary>A series is won: its trophy, the side's totals and its best players. It reports 1 to go on.</summary>
public sealed class SeriesModeCongratulationsPopup : UiDialog
{
    private const string NotApplicable = "NA";

    public Label txtSeriesName = null!;
    public Picture imgSeriesTrohpy = null!;
    public ResultStageView _Stage = null!;
    public SceneObject txtReplaySeriesMsg = null!;
    public Picture _PlayerAvatarImage = null!;
    public Label _PlayerUserName = null!;
    public Label _PlayerTotalRuns = null!;
    public Label _PlayerTotalWickets = null!;
    public Label _PlayerTotal4s = null!;
    public Label _PlayerTotal6s = null!;
    public Label _PlayerBestBatsmanName = null!;
    public Label _PlayerBestBatsmanScore = null!;
    public Label _PlayerBestBowlerName = null!;
    public Label _PlayerBestBowlerScore = null!;
    public CanvasGroup _Buttons = null!;

    /// <summary>Takes the buttons' place in the picture.</summary>
    public Label _Caption = null!;

    public void SetData(SeasonModeData season)
    {
        SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.SERIES_COMPLETED, false, 1);
        txtSeriesName.Text = season.SeasonName;
        season.ShowPicture(imgSeriesTrohpy);
        var club = StaticGameData.Instance.GetTeamInfo(season.GetSeasonModeGwData()._CurrentUserTeamID, GameMode.SEASON);
        _Stage.Show(GameResult.WON, club, null, "pictures/trophies/" + season.Trophy);
        // Only a season that isn't time-based can be entered again once it is won, as
        // SeasonRun.ResetSeries has it.
        txtReplaySeriesMsg.IsActive = !season.IsTimeBase;
        _Caption.Text = I2Utility.Format("KEY_CONGRATES_SERIES_SEASON_SHARE", season.SeasonName);
        SetPlayerDataUI(season.GetSeasonModeGwData());
    }

    public void Share()
    {
        // The caption is active only while a picture is being taken, so a second press in that
        // time does nothing.
        if (!_Caption.IsActive)
            StartTask(TakePicture());
    }

    /// <summary>
    /// No cricketer gives "NA" without a score. An id without cricketer data gives an empty name
    /// but keeps the score.
    /// </summary>
    private static (string Name, string Score) Best(int? cricketer, string score) =>
        cricketer is { } id ? (StaticGameData.Instance.GetAllCricketerDataById(id, GameMode.SEASON)?._Name ?? "", score) : (NotApplicable, "");

    private void SetPlayerDataUI(SeasonModeGWData record)
    {
        _PlayerUserName.Text = ProfileManager.Instance.GetUserName();
        StaticGameData.Instance.DisplayProfilePic(_PlayerAvatarImage, SpriteManager.GetDefaultProfilePicSprite(), isUser: true);
        // MaxBy gives null for an empty list, which the lines below turn into "NA"; among equals
        // the first in the list wins.
        var batsman = record._SeriesCompleteUserData.mBatsmanData.MaxBy(static each => each.Runs);
        var bowler = record._SeriesCompleteUserData.mBowlerData.MaxBy(static each => each.Wickets);
        // Runs, fours and sixes depend on there being a batsman, wickets on there being a bowler,
        // so one group can show "NA" while the other shows numbers.
        foreach (var (label, total) in new[] { (_PlayerTotalRuns, record._TotalRuns), (_PlayerTotal4s, record._TotalFours), (_PlayerTotal6s, record._TotalSixes) })
            label.Text = batsman == null ? NotApplicable : $"{total}";
        _PlayerTotalWickets.Text = bowler == null ? NotApplicable : $"{record._TotalWickets}";
        (_PlayerBestBatsmanName.Text, _PlayerBestBatsmanScore.Text) = Best(batsman?.mCricketerID, I2Utility.Format("KEY_BY_RUNS", batsman?.Runs ?? 0));
        (_PlayerBestBowlerName.Text, _PlayerBestBowlerScore.Text) = Best(bowler?.mCricketerID, I2Utility.Format("KEY_SERIES_BEST_WICKETS", bowler?.Wickets ?? 0));
    }

    private IEnumerator<Wait> TakePicture()
    {
        ShowHideUI(false);
        // Waits until Take has ended, since the buttons would otherwise be back in the picture.
        // They return whether or not it was written.
        yield return Wait.For(StartTask(SharedPicture.Take(txtSeriesName.Text)));
        ShowHideUI(true);
    }

    /// <summary>
    /// The flag speaks of the buttons; the caption gets the opposite.
    /// </summary>
    private void ShowHideUI(bool isShown) => (_Buttons.Alpha, _Caption.Object.IsActive) = (isShown ? 1 : 0, !isShown);
}
