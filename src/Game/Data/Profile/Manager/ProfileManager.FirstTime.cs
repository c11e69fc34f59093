/*
 * Keeps the player's progress through the tutorials, with notes on rewards and introductions. Four
 * of them count steps in a Tutorial object: Save records a step, and a separate Synchronise call
 * brings in the player's profile. The other answers come from account attributes, the preferences,
 * mUserData or the record of the PvP mode, so where a flag lives decides what has to be reset or
 * saved with it.
 */
namespace Game.Data;

/// <summary>What the player has been taught already.</summary>
public sealed partial class ProfileManager
{
    /// <summary>
    /// Compared exactly, so a missing attribute or "True" counts as not done.
    /// </summary>
    private const string Yes = "true";
    private const int StepsOfSeasonTutorial = 2;

    /// <summary>
    /// These are static and hold no player; the profile is handed in at each Synchronise or Reset.
    /// </summary>
    private static readonly Tutorial LobbyTutorial = new("KEY_LOBBY_FTUE_COMPLETE", "FTUE_LOBBY_MODE");
    private static readonly Tutorial PvpTutorial = new("KEY_PVP_FTUE_COMPLETE", "FTUE_PVP_MODE");
    private static readonly Tutorial BattingTutorial = new("KEY_NEW_BATTING_FTUE_COMPLETE", "FTUE_NEW_BATTING_MODE");
    private static readonly Tutorial BowlingTutorial = new("KEY_PLAY_OFF_BOWLING_FTUE_COMPLETE", "FTUE_PLAY_OFF_BOWLING_MODE");

    /// <summary>The step reached; 0 before the first.</summary>
    public int IsLobbyModeFtueCompleted() => LobbyTutorial.Step;

    public void SaveLobbyModeFtue(int step) => LobbyTutorial.Save(step);

    public void SynchLobbyModeFtue() => LobbyTutorial.Synchronise(mUserProfile);

    public int IsPvpModeFtueCompleted() => PvpTutorial.Step;

    public void SavePvpModeFtue(int step) => PvpTutorial.Save(step);

    public void SynchPvpModeFtue() => PvpTutorial.Synchronise(mUserProfile);

    public int IsNewBattingFtueCompleted() => BattingTutorial.Step;

    public void SaveNewBattingModeFtue(int step) => BattingTutorial.Save(step);

    public void SynchNewBattingFtue() => BattingTutorial.Synchronise(mUserProfile);

    public int IsPlayOffBowlingModeFtueCompleted() => BowlingTutorial.Step;

    public void SavePlayOffBowlingModeFtue(int step) => BowlingTutorial.Save(step);

    public void SynchPlayOffBowlingModeFtue() => BowlingTutorial.Synchronise(mUserProfile);

    /// <summary>
    /// Shares the step of the bowling tutorial: 2 is still unfinished, 3 is done. Saving a bowling
    /// step therefore changes this answer too.
    /// </summary>
    public bool IsSeasonFTUECompeleted() => BowlingTutorial.Step > StepsOfSeasonTutorial;

    public void FinishSeasonTutorial()
    {
        // Saves 3, the lowest step that counts as finished, before synchronising, so that the new
        // step is in place by then.
        BowlingTutorial.Save(StepsOfSeasonTutorial + 1);
        BowlingTutorial.Synchronise(mUserProfile);
    }

    /// <summary>The first match of all has been played: on this machine, or by this account.</summary>
    public bool IsLegendaryFtueCompleted(bool onlyOnServer = false) =>
        onlyOnServer ? Attribute("FTUE_LEGENDARY") == Yes : PlayerPrefsPlus.GetInt(PlayerPrefsPlus.TutorialKey) == 1;

    /// <summary>On this machine the game no longer begins with the first match.</summary>
    public void SetLegendaryFtueCompleted() => PlayerPrefsPlus.SetInt(PlayerPrefsPlus.TutorialKey, 1);

    public bool IsEventModeFtueCompleted() => Attribute("FTUE_EVENT") == Yes;

    public bool IsPvpModeFtueReward() => Attribute("FTUE_PVP_REWARD") == Yes;

    public bool IsLobbyModeFtueReward() => Attribute("FTUE_LOBBY_REWARD") == Yes;

    /// <summary>
    /// The step, the reward note and the mode's record are kept separately, so each is cleared by
    /// its own call. Without a profile the reward note is skipped, but the mode's record is still
    /// flushed.
    /// </summary>
    public void ResetPvpFtue()
    {
        PvpTutorial.Reset(mUserProfile);
        mUserProfile?._ProfilData.ResetPvpReward();
        StaticGameData.Instance.GetPvpModeData().FlushPvpModeGwData();
    }

    public void ResetLobbyFtue()
    {
        LobbyTutorial.Reset(mUserProfile);
        mUserProfile?._ProfilData.ResetLobbyReward();
        StaticGameData.Instance.GetLobbyModeData().FlushLobbyModeGwData();
    }

    /// <summary>Notes with the account that a tutorial is done or its reward given.</summary>
    public void SaveFtue(ProfileData.FTUEMode mode, string tag) => mUserProfile?._ProfilData.SaveFTUE(mode, tag);

    /// <summary>
    /// The mode isn't fixed to the lobby: what is noted depends on the argument.
    /// </summary>
    public void SaveLobbyFtue(ProfileData.FTUEMode mode, string tag) => SaveFtue(mode, tag);

    /// <summary>The season against others has been introduced.</summary>
    public bool GetPvpModeFTUE() => StaticGameData.Instance.GetPvpModeData().GetPvpModeGwData()._FTUE;

    /// <summary>
    /// Changes one field of the mode's record and saves the whole record, so its other fields go
    /// with it.
    /// </summary>
    public void SetPvpModeFTUE(bool flag, bool updateOnServer)
    {
        var record = StaticGameData.Instance.GetPvpModeData().GetPvpModeGwData();
        record._FTUE = flag;
        StaticGameData.Instance.GetPvpModeData().SavePvpModeGwData(record, updateOnServer);
    }

    public void SetPvpModeFTUETeamId(int id) => mUserData.pPvpFTUE_Team = id;

    public int GetPvpModeFTUETeamId() => mUserData.pPvpFTUE_Team;

    /// <summary>
    /// The key names neither player nor series, unlike the keys of the bowling memory.
    /// </summary>
    public void SetPvpModeMatchPlay(bool flag) => PlayerPrefsPlus.SetBool("KEY_PVP_MATCH_PLAY", flag);

    public bool GetPvpModeMatchPlay() => PlayerPrefsPlus.GetBool("KEY_PVP_MATCH_PLAY");
}
