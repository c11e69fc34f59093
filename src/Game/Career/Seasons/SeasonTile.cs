using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Home;
using static Game.Data.SeasonModeData;

namespace Game.Career;

/// <summary>The picture that leads into a season, and says how the player stands in it.</summary>
public abstract class SeasonTile : Component
{
    internal const string LevelInfoKey = "KEY_NOT_ENOUGH_LEVEL_SEASON_POPUP_INFO";

    public Picture _SeasonBGImage = null!;
    public Label _SeasonNameText = null!;

    /// <summary>How many matches of how many overs; during a run, which of them comes next.</summary>
    public Label _Facts = null!;
    public ProgressBar _Progress = null!;

    public SceneObject lockObject = null!;
    public Label _SeasonUnlockText = null!;

    /// <summary>Looks like the button that the whole tile is.</summary>
    public SceneObject _Entry = null!;
    public Label lblEntry = null!;

    private readonly Subscriptions listening = new();

    /// <summary>None until <see cref="SetInfo"/>.</summary>
    public SeasonModeData? Season { get; private set; }

    public Button Button => GetComponent<Button>()!;

    /// <summary>He has entered it, and has matches to play.</summary>
    public abstract bool IsUnderWay { get; }

    public abstract bool IsLocked { get; }

    /// <summary>Otherwise its picture is grey.</summary>
    protected virtual bool CanBePlayedNow => InternetReachabilityVerifier.IsVerified;

    protected static ProfileManager Player => ProfileManager.Instance;

    protected UserSeasonStatus mUserCurrentStatus { get; private set; }

    protected SeasonModeGWData Record => Season!.GetSeasonModeGwData();

    protected bool LacksLevel => Player.GetUserLevel() < Season!.RequiredLevelForEntry;

    public void SetInfo(SeasonModeData season)
    {
        listening.End();
        (Season, mUserCurrentStatus) = (season, UserSeasonStatus.eNone);
        listening.To(season.OnHandleSeasonStatusResponse, HandleSeasonStatusResponse);
        listening.To(season.OnHandleTimerStatusUpdate, HandleTimerStatusUpdate);
        season.ShowPicture(_SeasonBGImage);
        Refresh();
        season.RequestForUserSeasonStatus(StatusFor.eSeasonRelated);
    }

    public virtual void Refresh()
    {
        var fixtures = Season!.FixtureDetails;
        var (won, overs) = (Math.Clamp(Record._LastUnlockMacthIndex, 0, fixtures.Count), fixtures.FirstOrDefault()?.OverCount ?? 0);
        _Facts.Text = IsUnderWay
            ? I2Utility.Format("KEY_CAREER_NEXT_MATCH", Math.Min(won + 1, fixtures.Count), fixtures.Count, overs)
            : I2Utility.Format("KEY_CAREER_MATCHES", fixtures.Count, overs);
        _Progress.Object.IsActive = IsUnderWay;
        _Progress.Amount = (float)won / Math.Max(1, fixtures.Count);
        _SeasonBGImage.Tint = World.Current.Ui.Theme.Colour(CanBePlayedNow ? "career-open" : "career-closed");
        lockObject.IsActive = IsLocked;
        _SeasonUnlockText.Text = $"{I2Utility.GetTermValue("KEY_UNLOCK_AT")} {I2Utility.GetTermValue("KEY_LVL")} {Season.RequiredLevelForEntry}";
    }

    public abstract void BtnTileClick();

    protected static void Open(int screen) => UiHome.Current?.ShowChildScreen(screen);

    /// <summary>Makes its season the current one, and tells the player when his level or the server keeps him out.</summary>
    protected bool Choose()
    {
        var tables = StaticGameData.Instance;
        tables.OfPlayer.CurrentSeasonId = Season!.SeasonId;
        tables.OfPlayer.mCurrSeasonGameMode = Season.IsTimeBase ? GameSeasonMode.TIME_TRAVEL_SEASON : GameSeasonMode.CLASSIC_SEASON;
        if (IsLocked)
            return Shortfall.HasLevel(Season.RequiredLevelForEntry, LevelInfoKey);
        if (!InternetReachabilityVerifier.IsVerified)
            Notices.NoInternet();
        return InternetReachabilityVerifier.IsVerified;
    }

    protected virtual void HandleSeasonStatusResponse(UserSeasonStatus status)
    {
        mUserCurrentStatus = status;
        Refresh();
    }

    protected override void Disabled() => listening.End();

    private void HandleTimerStatusUpdate(StatusFor kind)
    {
        if (kind == StatusFor.eSeasonRelated)
            Season!.RequestForUserSeasonStatus(kind);
    }
}
