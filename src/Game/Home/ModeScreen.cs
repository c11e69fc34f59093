using Game.App.Screens;

namespace Game.Home;

/// <summary>A screen of a mode, inside the home screen. Each time it is shown it waits for the tables that all modes need, then fills itself.</summary>
public abstract class ModeScreen : UiOverlayScreen
{
    private const FileDownloadCheckPoint Files = FileDownloadCheckPoint.eBeforeAnyModeClickCheckPoint;

    /// <summary>Covers the screen while it waits.</summary>
    public SceneObject _LoadingBar = null!;

    protected UiHome mUiHome => (UiHome)mParent!;

    /// <summary>One of the numbers in <see cref="UiScreenID"/>.</summary>
    protected abstract int Id { get; }

    /// <summary>It has filled itself. Before that a key may reach its buttons, and must do nothing.</summary>
    public bool IsReady { get; private set; }

    public override void Show()
    {
        base.Show();
        StartTask(Load());
    }

    public void BtnBack() => OnBack();

    protected abstract void Fill();

    /// <summary>What only this screen has to wait for, if anything.</summary>
    protected virtual IEnumerator<Wait>? LoadOwnTables() => null;

    protected override void Created()
    {
        base.Created();
        mID = Id;
    }

    private IEnumerator<Wait> Load()
    {
        IsReady = false;
        var tables = StaticGameData.Instance;
        if (!FileManager.Instance.GetDownloadStatus(Files))
        {
            _LoadingBar.IsActive = true;
            yield return Wait.For(StartTask(FileManager.Instance.Need(Files)));
        }
        tables.FetchBeforeAnyModeClickRelatedData();
        while (!tables.FetchBeforeAnyModeClickRelatedDataSuccess())
            yield return Wait.NextTick;
        if (LoadOwnTables() is { } more)
            yield return Wait.For(StartTask(more));
        if (!Object.IsActive)
            yield break;
        _LoadingBar.IsActive = false;
        IsReady = true;
        Fill();
    }
}
