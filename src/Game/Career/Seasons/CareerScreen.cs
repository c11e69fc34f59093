using Game.App.Screens;
using Game.Home;

namespace Game.Career;

/// <summary>A screen of the career. It also waits for the clubs, the live season and the series.</summary>
public abstract class CareerScreen : ModeScreen
{
    /// <summary>The step of the career's tutorial that this screen shows.</summary>
    protected Spotlight? lesson;

    protected static StaticGameData Tables => StaticGameData.Instance;

    protected static ProfileManager Player => ProfileManager.Instance;

    /// <summary>The tutorial has begun, and its first match is still to be played.</summary>
    internal static bool IsInTutorial => Player.IsPlayOffBowlingModeFtueCompleted() > 0 && !Player.IsSeasonFTUECompeleted();

    /// <summary>Refused only while a lesson is on the screen: a player who can't go on, for want of the server, can still leave.</summary>
    public sealed override void OnBack()
    {
        if (lesson is { IsAlive: true })
            Notices.RefuseBackKey();
        else if (!RewardFlight.IsPlaying)
            Leave();
    }

    public override void Show()
    {
        mUiHome._RefUiTopBar.Lay(TopBarLayout.Playoff);
        base.Show();
    }

    /// <summary>In this order: the live season has to be the first row.</summary>
    internal static IEnumerator<Wait> LoadSeasons(Component asker)
    {
        foreach (var wait in Need(asker, FileDownloadCheckPoint.eBeforeClickSeasonEventTile))
            yield return wait;
        foreach (var wait in Need(asker, FileDownloadCheckPoint.eSeasonCheckPoint))
            yield return wait;

        // Each series is a table of its own, and the list of them stands in another.
        Tables.FetchSeasonRelatedData();
        if (!Tables.FetchSeasonRelatedDataSuccess())
            yield return Wait.For(Tables.FetchSeasonRelatedDataSuccess);
    }

    protected abstract void Leave();

    protected override void Disabled()
    {
        base.Disabled();
        if (lesson is { IsAlive: true })
            lesson.Close();
    }

    protected override IEnumerator<Wait> LoadOwnTables() => LoadSeasons(this);

    /// <summary>Goes on at once when the server answers. Otherwise the player chooses between trying again and the home screen.</summary>
    protected void WhenConnected(Action goOn) => Dialogs.WhenConnected(goOn, mUiHome.OnClickHome);
}
