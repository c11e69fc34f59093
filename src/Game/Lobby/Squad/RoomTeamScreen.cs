/*
 * Offers the player's own side first and the sides for hire after it, with one of them selected.
 * Fill makes the first selection and a tap on a tile selects anew, which redraws tiles, squad and
 * price together. BtnContiune settles whether the price can be paid and is accepted; GoOn then
 * publishes the team, holds the gems, reports the choice and calls Enter, where the derived
 * screens differ.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Career;
using Game.Home;
using Game.Match;
using Game.Services;

namespace Game.Lobby;

/// <summary>The player chooses the side that he brings into a room: his own, or one that he hires for the match.</summary>
public abstract class RoomTeamScreen : ModeScreen
{
    public Rows _teamContainer = null!;
    public Label _textTeamHeader = null!;
    public Rows _PlayerInfos = null!;
    public Label _textTeamLock = null!;
    public SceneObject _hirePannel = null!;
    public Label _textTeamHireAmt = null!;
    public Button _Continue = null!;

    private TeamDataContainer selected = null!;

    protected static RealtimeLauncher Rooms => RealtimeLauncher.instance;

    private static StaticGameData Tables => StaticGameData.Instance;

    private static bool HasLevel => ProfileManager.Instance.GetUserLevel() >= Tables.mLobbyModeGlobalData._LobbyModeUnlockLevenNo;

    /// <summary>
    /// Both an unbroken eleven and the level are needed. Fill names the level first when both are
    /// missing.
    /// </summary>
    private static bool MayTakeOwn => FriendsTeam.IsReady && HasLevel;

    public void BtnContiune()
    {
        if (!IsReady)
            return;
        var cost = TeamHire.CostOf(selected);
        // After the store's offer the same team is selected again, which refreshes the prices; he
        // has to press continue once more. A free side skips the question about hiring.
        if (!cost.IsCovered)
            StoreFront.OfferBestFit(cost, _ => Select(selected));
        else if (cost.Amount > 0)
            Dialogs.Confirm(new("KEY_TEAM_HIRE_TITLE", _textTeamHeader.Text), new("KEY_TEAM_HIRE_BODY", cost.Amount), GoOnWhenConnected);
        else
            GoOnWhenConnected();
    }

    /// <summary>To his room, or to find one.</summary>
    protected abstract void Enter();

    protected override IEnumerator<Wait> LoadOwnTables() =>
        Need(this, FileDownloadCheckPoint.eLobbyModeCheckpoint).GetEnumerator();

    protected override void Fill()
    {
        ProfileManager.Instance.InitEventModeSpecific();
        _textTeamLock.Text = MayTakeOwn ? "" : HasLevel ? I2Utility.GetTermValue("KEY_MY_TEAM_NOT_READY") : I2Utility.Format("KEY_MY_TEAM_LOCKED", Tables.mLobbyModeGlobalData._LobbyModeUnlockLevenNo);
        var teams = Teams();
        // Relies on Teams putting his own side at 0, and on there being at least one other team
        // when his own is locked.
        Select(MayTakeOwn ? teams[0] : teams[1]);
    }

    private static TeamDataContainer[] Teams() =>
        [FriendsTeam.Find(RealtimeData.MY_TEAM_ID)!, .. Tables.GetTeamIds(GameMode.LOBBY).Where(static id => id != RealtimeData.MY_TEAM_ID).Select(static id => FriendsTeam.Find(id)!)];

    private void Select(TeamDataContainer team)
    {
        selected = team;
        RealtimeData.SELECT_TEAM_ID = team._TeamId;
        // Teams builds his own side as a new copy once it is ready, so tiles are matched by team
        // id and not by reference.
        _teamContainer.Show(Teams(), (SeasonModeTeam tile, TeamDataContainer each) =>
        {
            // A locked tile gets no tap action, so his own side can't be selected before it is
            // allowed.
            var isLocked = each._TeamId == RealtimeData.MY_TEAM_ID && !MayTakeOwn;
            tile.GetComponent<HirePrice>()!.Show(TeamHire.CostOf(each));
            tile.SetTeamData(each, each._TeamId == team._TeamId, isLocked, isLocked ? null : () => Select(each));
        });
        _textTeamHeader.Text = I2Utility.GetTermValue(team._DisplayName);
        _PlayerInfos.Show(team.GetCricketerList(), static (SeasonModePlayerInfo row, Cricketer cricketer) => row.SetData(cricketer));
        // Base cost 100, multiplier 0.5 and two hires counted give 100 + 100 = 200; his own side
        // gives 0, which hides the panel.
        var cost = TeamHire.CostOf(team);
        (_hirePannel.IsActive, _textTeamHireAmt.Text) = (cost.Amount > 0, cost.Figure);
        _Continue.Text = I2Utility.GetTermValue(cost.Amount > 0 ? "KEY_HIRE_CONFIRM" : "KEY_CONTINUE");
    }

    private void GoOnWhenConnected() => Dialogs.WhenConnected(GoOn, RoomNotices.GoHome);

    private void GoOn()
    {
        var cost = TeamHire.CostOf(selected).Amount;
        RealtimeData.PLAYER_TEAM_ID = selected._TeamId;
        // Held before Enter, because the e-sports screen releases the fee there if the tournament
        // is over.
        RoomFee.HoldGems(cost);
        RoomReports.TeamIsChosen(selected, _textTeamHeader.Text, cost);
        Enter();
    }
}
