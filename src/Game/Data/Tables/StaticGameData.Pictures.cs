namespace Game.Data;

/// <summary>
/// Downloaded pictures that nobody shows any more are cleared away once in a run, when their screen opens. Screens
/// name those they still show.
/// </summary>
public sealed partial class StaticGameData
{
    public HashSet<string> mPvpDontDeleteFiles = [];
    public HashSet<string> mCommonStoreDontDeleteFiles = [];
    public HashSet<string> mEventsDontDeleteFiles = [];
    public HashSet<string> mUserInboxDontDeleteFiles = [];

    private readonly HashSet<eFolderToMake> clearedFolders = [];

    public void DeletePvpUnusedAssets() => ClearOnce(eFolderToMake.Pvp, mPvpDontDeleteFiles);

    public void DeleteCommonStoreUnusedAssets() => ClearOnce(eFolderToMake.Store, mCommonStoreDontDeleteFiles);

    public void DeleteEventsUnusedAssets() => ClearOnce(eFolderToMake.Events, mEventsDontDeleteFiles);

    public void DeleteUserInboxUnusedAssets() => ClearOnce(eFolderToMake.UserInbox, mUserInboxDontDeleteFiles);

    private void ClearOnce(eFolderToMake folder, HashSet<string> kept)
    {
        if (clearedFolders.Add(folder))
            FileManager.Instance.DeleteFolderData(folder, kept);
    }
}
