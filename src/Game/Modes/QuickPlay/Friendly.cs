using Game.Match;
using static Game.Data.OfflineModeProfileData;

namespace Game.Modes;

/// <summary>
/// A quick match that needs no screen to be set up, for looking at the game, tests and measurements. It has a slot of
/// its own and leaves the player's saved match alone.
/// </summary>
public sealed record Friendly : IWayIn
{
    public const string Slot = "Friendly";

    /// <summary>What the player does first. With <see cref="TossDecision.NONE"/> the match begins with its toss, as any other.</summary>
    public TossDecision First { get; init; } = TossDecision.BAT;

    public int Overs { get; init; } = 5;

    public GameDifficulty? Difficulty { get; init; }

    public int Team { get; init; } = 2;

    public int Opponent { get; init; } = 1;

    public StadiumName Ground { get; init; } = StadiumName.Tarnwick;

    public StadiumMode Light { get; init; } = StadiumMode.Day;

    /// <summary>It goes on from where it was left.</summary>
    public bool IsResumed { get; init; }

    bool IWayIn.StagesPlayer => false;

    public void Enter()
    {
        if (IsResumed)
            Configure(isNew: false);
        else
            Choose();
        MatchScene.LoadAtOnce();
    }

    /// <summary>Makes it the match that is played next.</summary>
    public void Choose()
    {
        GameEntryConfig.DeleteDataFile(Slot);
        Configure(isNew: true);
        if (First == TossDecision.NONE)
            return;
        var match = (TwoInningsMatchData)ProfileManager.Instance.mCurrPlayingMatchData!;
        new MatchSlot(ProfileDataFor.eForQuickMatch, Slot).Toss = StaticGameData.Instance.pIsTossDecision = First;
        match.OpensAtFirstBall = true;
        if (First == TossDecision.BOWL)
            match.BowlFirst();
    }

    private void Configure(bool isNew)
    {
        if (Difficulty is { } difficulty)
            ProfileManager.Instance.SetGameDifficulty(difficulty, GameMode.QUICK_MATCH);
        GameEntryConfig.SetGameEntryConfig(
            isNew, GameMode.QUICK_MATCH, GamePlayMode.BOTH, ProfileDataFor.eForQuickMatch, Slot, Team, Opponent, Overs, GameEntryConfig.QuickMatchIndex, Ground, Light);
    }
}
