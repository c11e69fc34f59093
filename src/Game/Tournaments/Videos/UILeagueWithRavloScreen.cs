/*
 * Reads the list of videos from the remote configuration and plays the first at once. Fill chooses
 * what is seen and hands over to OnVideoWidgetClicked, which also answers the rows: it redraws
 * them, starts the player and pauses the music. Disabled lets the music go on.
 */
using System.Text.Json;
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Home;
using Game.Presentation.Sound;
using Game.Services;

namespace Game.Tournaments;

/// <summary>One of the star's videos. Its id names the stroke that it shows.</summary>
public sealed class LeagueWithRavloConfig
{
    public string HostedVideoID { get; set; } = "";

    public string UploadDate { get; set; } = "";

    public string Title { get; set; } = "";

    public string IconName { get; set; } = "";
}

/// <summary>The star's videos beside the one that plays. Their list is a remote value.</summary>
public sealed class UILeagueWithRavloScreen : ModeScreen
{
    private const string RemoteKey = "KEY_LEAGUE_WITH_RAVLO";

    public SceneObject _PanelNoInternet = null!;
    public SceneObject _PanelDataUnavailable = null!;
    public SceneObject _PanelVideos = null!;
    public Rows _VideoListView = null!;
    public StrokeFilm _Player = null!;

    private List<LeagueWithRavloConfig> _LeagueWithRavloConfig = [];

    protected override int Id => UiScreenID.SCREEN_LEAGUE_WITH_RAVLO_SCREEN;

    public override void OnBack() => mUiHome.OnClickHome();

    protected override void Fill()
    {
        var isOnline = InternetReachabilityVerifier.IsVerified;
        // Offline the list is emptied too, so videos from an earlier visit don't stay.
        _LeagueWithRavloConfig = isOnline ? Read() : [];
        // One of the three panels is on: the videos if there are some, else the one for no
        // internet or, when online, the one for missing data.
        _PanelVideos.IsActive = _LeagueWithRavloConfig.Count > 0;
        (_PanelNoInternet.IsActive, _PanelDataUnavailable.IsActive) = (!isOnline, isOnline && !_PanelVideos.IsActive);
        if (_LeagueWithRavloConfig is [var first, ..])
            OnVideoWidgetClicked(first);
    }

    protected override void Disabled()
    {
        base.Disabled();
        // Answers the pause made when a video was chosen; without it the music would stay silent
        // after leaving.
        SoundManager.Instance?.ResumeMusic();
    }

    private static List<LeagueWithRavloConfig> Read()
    {
        try
        {
            // A missing value, a JSON null and an empty list all end as an empty list, and OfType
            // drops entries that are null.
            return RemoteConfigHandler.GetValue(RemoteKey) is { } list ? [.. (JsonHelper.RecordFromJson<List<LeagueWithRavloConfig?>>(list) ?? []).OfType<LeagueWithRavloConfig>()] : [];
        }
        catch (JsonException problem)
        {
            // Text that can't be parsed is logged and counts as no videos, so the screen still
            // opens.
            Log.Error($"{RemoteKey} can't be used: {problem.Message}");
            return [];
        }
    }

    private void OnVideoWidgetClicked(LeagueWithRavloConfig chosen)
    {
        // The rows are shown anew for each choice, because the chosen one gets no action while the
        // others need theirs back.
        _VideoListView.Show(_LeagueWithRavloConfig, (UILeagueWithRavloVideoItemWidget item, LeagueWithRavloConfig video) =>
            item.Show(video, video == chosen ? null : () => OnVideoWidgetClicked(video)));
        _Player.Play(chosen.HostedVideoID, chosen.Title);
        SoundManager.Instance?.PauseMusic();
        AnalyticsEvent.Ravlo_CornerEvent(chosen.HostedVideoID);
    }
}
