using Game.Match;
using static Game.Data.OfflineModeProfileData;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Modes;

/// <summary>Where one match waits to be resumed: the names of its files, and what the profile keeps of it.</summary>
/// <param name="kind">Which part of the profile keeps it.</param>
/// <param name="id">What the names of its files end with.</param>
/// <param name="key">Under which the profile keeps it.</param>
public sealed class MatchSlot(ProfileDataFor kind, string id, string key)
{
    private const int AllWickets = 10;

    private const string FieldKey = "KEY_FIELD_IN_USE";
    private const string FieldOfPowerPlayKey = "KEY_FIELD_IN_USE_IN_POWER_PLAY";
    private const string SideKey = "KEY_BOWLING_SIDE";

    private static readonly string[] KeysOfInnings =
    [
        "KEY_PREV_BALL_CATCH_DROP_STATUS", "KEY_FIELDING_DRS_COUNT", "KEY_BATTING_DRS_COUNT", "KEY_GAME_NO_BALL_COUNTER_FOR_POP_UP",
        FieldKey, FieldOfPowerPlayKey, SideKey,
    ];

    private static readonly string[] KeysOfBowler = ["KEY_N_COUNT", "KEY_PREV_BALL_DELIVERY_ID"];

    private static readonly string[] WagonWheels =
        ["KEY_SEASON_MODE_WAGON_WHEEL_DATA_FIRST_INNING", "KEY_SEASON_MODE_WAGON_WHEEL_DATA_SECOND_INNING"];

    public MatchSlot(ProfileDataFor kind, string id)
        : this(kind, id, id)
    {
    }

    public string Id => id;

    public string Key => key;

    public string PartnershipFile => "KEY_LAST_SAVED_SEASON_MATCH_PARTNERSHIP_DATA_FIRST_INNING" + id;

    public string SummaryFile => "KEY_LAST_SAVED_SEASON_MATCH_SUMMARY_FIRST_INNING" + id;

    public string ManhattanFile => "KEY_LAST_SAVED_SEASON_MATCH_MANHATTAN_DATA_FIRST_INNING" + id;

    /// <summary>The place of the match in its series; -1 while the slot holds none.</summary>
    public int MatchIndex
    {
        get => Store.GetCurrentPlayingMatchIndex(kind, key);
        set => Store.SetCurrentPlayingMatchIndex(value, kind, key);
    }

    /// <summary>What the player does first.</summary>
    public TossDecision Toss
    {
        get => (TossDecision)Store.GetTossDecision(kind, key);
        set => Store.SetTossDecision((int)value, kind, key);
    }

    /// <summary>
    /// What the computer has chosen after winning the toss, none if the player has won it, and nothing before the coin is down.
    /// It is kept, so that nobody who leaves over a lost toss has another.
    /// </summary>
    public TossDecision? ComputersToss
    {
        get => PlayerPrefsPlus.HasKey(TossKey) ? (TossDecision)PlayerPrefsPlus.GetInt(TossKey) : null;
        set => PlayerPrefsPlus.SetInt(TossKey, (int)value!.Value);
    }

    /// <summary>The runs that win the second innings; none until the first is over.</summary>
    public int? Target
    {
        get => Store.GetFirstInningComplete(kind, key) ? Store.GetFirstInningScore(kind, key) : null;
        set
        {
            Store.SetFirstInningComplete(value != null, kind, key);
            Store.SetFirstInningScore(value ?? 0, kind, key);
        }
    }

    /// <summary>The player's bowler of this over, or of the one that has just been finished.</summary>
    public int CurrentBowler
    {
        get => Store.GetCurrentBowlerIndex(kind, key);
        set => Store.SetCurrentBowlerIndex(value, kind, key);
    }

    public int LastBowler
    {
        get => Store.GetLastBowlerIndex(kind, key);
        set => Store.SetLastBowlerIndex(value, kind, key);
    }

    public bool IsOverFinished
    {
        get => Store.GetCurrentBowlerOverFinish(kind, key);
        set => Store.SetCurrentBowlerOverFinish(value, kind, key);
    }

    /// <summary>Which of his own fields the player bowled to last, and whether that was in a power play; none before his first ball.</summary>
    public (int Setting, bool InPowerPlay)? Field
    {
        get => PlayerPrefsPlus.HasKey(FieldKey + id) ? (PlayerPrefsPlus.GetInt(FieldKey + id), PlayerPrefsPlus.GetBool(FieldOfPowerPlayKey + id)) : null;
        set
        {
            PlayerPrefsPlus.SetInt(FieldKey + id, value!.Value.Setting);
            PlayerPrefsPlus.SetBool(FieldOfPowerPlayKey + id, value.Value.InPowerPlay);
        }
    }

    /// <summary>From which side of the wicket the player's bowlers come.</summary>
    public BowlingSideType Side
    {
        get => (BowlingSideType)PlayerPrefsPlus.GetInt(SideKey + id);
        set => PlayerPrefsPlus.SetInt(SideKey + id, (int)value);
    }

    private static OfflineModeProfileData Store => OfflineModeProfileData.Instance;

    private string TossKey => "KEY_COMPUTERS_TOSS" + id;

    /// <summary>The file with the balls of the innings in which the player does that.</summary>
    public string SeriesDataKey(GamePlayMode player) =>
        (player == GamePlayMode.BOWLING ? "KEY_LAST_SAVED_SEASON_MATCH_DATA_BOWL" : "KEY_LAST_SAVED_SEASON_MATCH_DATA_BAT") + id;

    /// <summary>A new match stands before its toss.</summary>
    public void Begin(int matchIndex)
    {
        (Toss, MatchIndex, Target) = (TossDecision.NONE, matchIndex, null);
        (LastBowler, CurrentBowler, IsOverFinished) = (-1, 0, false);
        PlayerPrefsPlus.DeleteKey(TossKey);
        Store.SetLastScore(0, kind, key);
        Store.SetAIWicket(AllWickets, key);
        Store.DeleteQMTReviveKeys(id);
    }

    /// <summary>Turns the description of a match in which the player bats into that of the innings which is played next.</summary>
    public TwoInningsMatchData InningsDue(TwoInningsMatchData match)
    {
        var hasTwoInnings = match._gamePlayMode == GamePlayMode.BOTH;
        if (hasTwoInnings)
            match._matchInning = Inning.FIRST;
        if (match._gamePlayMode == GamePlayMode.BOWLING || (hasTwoInnings && Toss == TossDecision.BOWL))
            match.BowlFirst();
        return hasTwoInnings && Target is { } target ? match.SecondInnings(target - 1) : match;
    }

    /// <summary>The slot holds no match any more.</summary>
    public void Close() => Store.ClearCurrentPlayingMatchIndex(kind, key);

    /// <summary>Forgets what counts for one innings only: reviews, no-balls, what each bowler bowled.</summary>
    public void ForgetInnings(Bowler[] bowlers)
    {
        foreach (var name in KeysOfInnings)
            PlayerPrefsPlus.DeleteKey(name + id);
        foreach (var name in KeysOfBowler)
            foreach (var bowler in bowlers)
                PlayerPrefsPlus.DeleteKey($"{name}{id}{bowler.mAssignedCricketer._CricketerId}");
    }

    /// <summary>The only innings of a match counts as its second.</summary>
    public string WagonWheelKey(bool isFirstOfTwo) => WagonWheels[isFirstOfTwo ? 0 : 1] + id;

    /// <summary>Deletes all records of both innings.</summary>
    public void DeleteDataFile()
    {
        foreach (var file in (string[])[SeriesDataKey(GamePlayMode.BATTING), SeriesDataKey(GamePlayMode.BOWLING), PartnershipFile, SummaryFile, ManhattanFile])
            GamePlayBase.DeleteDataFromBinary(file);
        foreach (var wheel in WagonWheels)
            Store.DeleteWagonWheelData(wheel + id);
        Target = null;
    }
}
