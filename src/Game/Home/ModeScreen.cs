using Game.App.Screens;
using Game.Presentation.Sound;

namespace Game.Home;

/// <summary>A screen of a mode, inside the home screen. Each time it is shown it waits for the tables that all modes need, then fills itself.</summary>
public abstract class ModeScreen : UiOverlayScreen
{
    /// <summary>Covers the screen while it waits.</summary>
    public SceneObject _LoadingBar = null!;

    protected UiHome mUiHome => (UiHome)mParent!;

    private Action<bool> TurnsAway => field ??= isAway =>
    {
        if (isAway && IsReady)
            Keep();
    };

    protected abstract override int Id { get; }

    /// <summary>It has filled itself. Before that a key may reach its buttons, and must do nothing.</summary>
    public bool IsReady { get; private set; }

    public override void Show()
    {
        base.Show();
        Renew();
    }

    public override void Hide()
    {
        if (IsReady)
            Keep();
        base.Hide();
    }

    public void BtnBack() => OnBack();

    /// <summary>He goes elsewhere by a tab or the top bar. Where somebody else counts on him he is asked first.</summary>
    public virtual void LeaveFor(Action elsewhere) => elsewhere();

    /// <summary>Sounds like the button that does the same.</summary>
    internal override void OnBackKey()
    {
        SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.BUTTON_CLICK, false, 1);
        OnBack();
    }

    /// <summary>What has to be waited for until a group of tables is read. When its files are there that is nothing, not even a tick.</summary>
    protected static IEnumerable<Wait> Need(Component asker, FileDownloadCheckPoint group)
    {
        var reader = StaticGameData.Instance.Reader;
        if (!FileManager.Instance.GetDownloadStatus(group))
            yield return Wait.For(asker.StartTask(FileManager.Instance.Need(group)));
        reader.Fetch(group);
        if (!reader.IsFetched(group))
            yield return Wait.For(() => reader.IsFetched(group));
    }

    protected abstract void Fill();

    /// <summary>He goes, by a tab too, or turns away from the game: what he has arranged here is the same when he comes back.</summary>
    protected virtual void Keep()
    {
    }

    /// <summary>Loads and fills itself once more, and stays behind any popup.</summary>
    protected void Renew() => StartTask(Load());

    /// <summary>What only this screen has to wait for, if anything.</summary>
    protected virtual IEnumerator<Wait>? LoadOwnTables() => null;

    protected override void Enabled()
    {
        base.Enabled();
        InterruptHandler.OnApplicationPauseEvent.Add(TurnsAway);
    }

    protected override void Disabled()
    {
        base.Disabled();
        InterruptHandler.OnApplicationPauseEvent.Remove(TurnsAway);
    }

    private IEnumerator<Wait> LoadTables()
    {
        foreach (var wait in Need(this, FileDownloadCheckPoint.eBeforeAnyModeClickCheckPoint))
            yield return wait;
        if (LoadOwnTables() is { } more && StartTask(more) is { IsDone: false } loading)
            yield return Wait.For(loading);
    }

    private IEnumerator<Wait> Load()
    {
        IsReady = false;
        if (StartTask(LoadTables()) is { IsDone: false } loading)
        {
            _LoadingBar.IsActive = true;
            yield return Wait.For(loading);
        }
        if (!Object.IsActive)
            yield break;
        _LoadingBar.IsActive = false;
        IsReady = true;
        Fill();
    }
}
