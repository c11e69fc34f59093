/*
 * Shows one board of the tournament at a time, chosen by round and, in the first round while it
 * runs, by day or week. InitializeLB and the player's choices lead through Choose or
 * OnLBTypeSelected to Request, which remembers the board, clears the view and asks the manager for
 * the rows. The answer goes to InitLeaderBoard, which picks a message, an earlier round or the
 * rows, and Show draws the result. The field asked ties these steps together: it filters late
 * answers, serves the retry and decides which table is used.
 */
using Framework.Ui;
using Game.Backend;

namespace Game.Lobby;

/// <summary>The boards of the tournament: of the day and of the week while it runs, and who has reached each of its later rounds.</summary>
public sealed class EsportsBoardPanel : Component
{
    private const int RowsBelow = 3;
    private const int FirstStage = 0;

    public Choices lstQualifiers = null!;
    public Choices lstLBTypes = null!;
    public Label txtEntriesTitle = null!;
    public TableView _Table = null!;

    /// <summary>Of a later round only the names are known.</summary>
    public TableView _Stage = null!;
    public SceneObject _Loading = null!;
    public Label _Message = null!;
    public Button _Retry = null!;

    /// <summary>The player looks at another board.</summary>
    public readonly Signal Turned = new();

    private string asked = "";

    /// <summary>It looks for the last round that has a list.</summary>
    private bool isInit;

    private static PvpEsportsFrameworkManager Manager => PvpEsportsFrameworkManager.Instance;

    private static bool IsOver => Manager.pCurrentTournamentStatus == ResponseTypeEnum.eEsportsTournamentFinished;

    private bool HasPoints => asked is GWManager.LBL_DAILY_LB or GWManager.LBL_GLOBAL_LB;

    /// <summary>Opens on today's board, or on the latest round of a tournament that is over.</summary>
    public void InitializeLB()
    {
        // Set before Choose, because the answer to its request reads this flag.
        isInit = IsOver;
        // Set silently, so that the reset doesn't send a request of its own ahead of the one from
        // Choose.
        lstLBTypes.SetWithoutTelling(0);
        lstQualifiers.Toggles[FirstStage].Object.GetComponentInChildren<Label>()!.Term = IsOver ? "KEY_ROUND_2" : "KEY_ROUND_1";
        Choose(IsOver ? EsportsStage.All.Count - 1 : FirstStage);
    }

    public void OnQualifierTypeSelected(int index)
    {
        // A choice by the player ends the search, so an empty round that he picks stays open with
        // its message.
        isInit = false;
        Choose(index);
    }

    public void OnLBTypeSelected(int index) => Request(index == 0 ? GWManager.LBL_DAILY_LB : GWManager.LBL_GLOBAL_LB);

    public void OnRetry() => Request(asked);

    private void Choose(int index)
    {
        lstQualifiers.SetWithoutTelling(index);
        // The switch between day and week and the title take turns: the switch is there in the
        // first round of a running tournament, the title otherwise.
        var (stage, isRunning) = (EsportsStage.All[index], index == FirstStage && !IsOver);
        (lstLBTypes.Object.IsActive, txtEntriesTitle.Object.IsActive, txtEntriesTitle.Term) = (isRunning, !isRunning, stage.Title);
        if (isRunning)
            OnLBTypeSelected(lstLBTypes.Chosen);
        else
            Request(stage.Board);
    }

    private void Request(string board)
    {
        // Must be set before Show, which picks its table by HasPoints and so by this field.
        asked = board;
        Turned.Raise();
        Show([], "");
        _Loading.IsActive = true;
        Manager.RequestForLB(board, this, (outcome, rows) =>
        {
            // Drops an answer that comes too late: if the daily board is asked for and then the
            // global one, daily rows arriving afterwards are ignored.
            if (board == asked)
                InitLeaderBoard(outcome, rows);
        });
    }

    /// <summary>
    /// The order of the cases matters. A failure is told first and also halts the search for a
    /// round. During the search, an empty round steps back by one, say from index 2 to 1 and then
    /// to 0, where an empty list at last gets its message. Boards with points need a minimum number
    /// of entries before their rows are shown.
    /// </summary>
    private void InitLeaderBoard(ResponseTypeEnum outcome, IReadOnlyList<GWPvpEsportsTournamentLBRow> rows)
    {
        _Loading.IsActive = false;
        if (outcome != ResponseTypeEnum.eSuccess)
            Show([], "KEY_ESPORTS_LB_FAILED", canRetry: true);
        else if (isInit && rows.Count == 0 && lstQualifiers.Chosen > FirstStage)
            Choose(lstQualifiers.Chosen - 1);
        else if (rows.Count == 0)
            Show([], HasPoints ? "KEY_ESPORTS_LB_NO_ENTRY" : "KEY_ESPORTS_LB_ROUND_HAS_NOT_STARTED");
        else if (HasPoints && rows.Count < PvpEsportsFrameworkManager.MinimumEntriesInLB)
            Show([], "KEY_ESPORTS_LB_NOT_CONFIGURED");
        else
            Show(rows, "");
    }

    private void Show(IReadOnlyList<GWPvpEsportsTournamentLBRow> rows, LocalizationKey message, bool canRetry = false)
    {
        _Message.Text = $"{message}";
        _Retry.Object.IsActive = canRetry;
        (_Table.Object.IsActive, _Stage.Object.IsActive) = (HasPoints, !HasPoints);
        if (!HasPoints)
        {
            // The last stage holds the final: rank 1 is picked out there, and the title gives way
            // to the winner's name once rows have come.
            var isFinal = asked == EsportsStage.All[^1].Board;
            _Stage.Show(rows, static row => [$"{row.rank}", row.displayname], row => isFinal && row.rank == 1);
            if (isFinal && rows is [var winner, ..])
                txtEntriesTitle.Text = I2Utility.Format("KEY_ESPORTS_WINNER", winner.displayname ?? "");
            return;
        }
        _Table.Show(rows, CellsOf, static row => row.local_user);
        // Scrolls a little past the player's own row, so that others below it are in view: row 10
        // of 50 scrolls to 13, and row 49 stays at 49, the last index. If he isn't listed, the
        // index is -1 and nothing scrolls.
        if (rows.ToList().FindIndex(static row => row.local_user) is >= 0 and var own)
            _Table._TableRows.ScrollTo(Math.Min(own + RowsBelow, rows.Count - 1));
    }

    private static string?[] CellsOf(GWPvpEsportsTournamentLBRow row) =>
    [
        $"{row.rank}", row.displayname, row.country, row.isBot ? I2Utility.GetTermValue("KEY_EVENT_COMPUTER") : "",
        row.score.InFigures(),
    ];
}
